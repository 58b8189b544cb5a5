import { createContext, type ReactNode, use } from 'react';
import type { SelectedFormats } from './useSetupEditor';

interface Toolbar {
  selectedFormats: SelectedFormats;
  apply: (name: string, value: unknown) => void;
  isSelected: (name: string, value?: unknown) => boolean;
  getSelected: (name: string) => unknown;
}

const ToolbarContext = createContext<Toolbar | undefined>(undefined);

interface ToolbarProviderProps {
  selectedFormats: SelectedFormats;
  format: (name: string, value: unknown) => void;
  children: ReactNode;
}

export function ToolbarProvider({ selectedFormats, format, children }: ToolbarProviderProps) {
  const getSelected = (name: string) => selectedFormats[name] ?? false;
  const isSelected = (name: string, value: unknown = true) => getSelected(name) === value;
  return (
    <ToolbarContext value={{ selectedFormats, apply: format, isSelected, getSelected }}>
      {children}
    </ToolbarContext>
  );
}

export function useToolbar(): Toolbar {
  const toolbar = use(ToolbarContext);
  if (!toolbar) throw new Error('A toolbar button stands outside any toolbar');
  return toolbar;
}

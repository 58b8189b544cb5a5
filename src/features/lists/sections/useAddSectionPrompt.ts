import { createRef, type FC, useState } from 'react';
import type { NativePromptHandle } from '@/design/modals/NativePrompt';
import { bindInputs } from '@/design/primitives/bindInputs';
import { AddSectionPrompt, type AddSectionPromptProps } from './AddSectionPrompt';

/** Gives the prompt to draw, and what opens and closes it. */
export function useAddSectionPrompt() {
  const [prompt] = useState(createPrompt);
  return prompt;
}

function createPrompt() {
  const prompt = createRef<NativePromptHandle>();
  const Component: FC<Omit<AddSectionPromptProps, 'ref'>> = bindInputs(AddSectionPrompt, { ref: prompt });
  return [Component, () => prompt.current?.show(), () => prompt.current?.hide()] as const;
}

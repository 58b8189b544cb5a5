import { readLines, writeLines, writeSection } from './recipeLines';

export interface DirectionStep {
  id: string;
  type: 'section' | 'howToStep';
  text: string;
}

export const translateBulkDirectionsToListInput = (text: string | null | undefined): DirectionStep[] =>
  readLines(text).map((line) => ({
    id: line.id,
    type: line.isSection ? 'section' : 'howToStep',
    text: line.text,
  }));

export const translateListDirectionsToBulkInput = (steps: readonly DirectionStep[]): string =>
  writeLines(steps.map(({ type, text }) => (type === 'section' ? writeSection(text) : text)));

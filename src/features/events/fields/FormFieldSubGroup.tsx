import type { ReactNode } from 'react';
import { Accordion } from '@/design/layout/Accordion';
import { Box } from '@/design/primitives/Box';

interface FormFieldSubGroupProps {
  expanded: boolean;
  /** Made only while it is shown. */
  children: () => ReactNode;
}

/** What unfolds under a row of a form, as wide as the group of rows. */
export const FormFieldSubGroup = ({ expanded, children }: FormFieldSubGroupProps) => (
  <Box marginHorizontal="negative-xs">
    <Accordion
      expanded={expanded}
      ExpandedComponent={
        expanded ? (
          <Box borderTopWidth={1} borderColor="whiteDarkest" padding="m">
            {children()}
          </Box>
        ) : undefined
      }
    />
  </Box>
);

import type { ChatAttachment } from '@/core/chat/chatTypes';
import { Box } from '@/design/primitives/Box';
import { CustomFileAttachment } from './CustomFileAttachment';
import { CustomImageAttachment } from './CustomImageAttachment';

/** Pictures and films first, then the other files. */
export function MessageAttachments({ attachments }: { attachments: readonly ChatAttachment[] }) {
  if (attachments.length === 0) return null;
  const files = attachments.filter(({ kind }) => kind === 'file');
  const shown = attachments.filter(({ kind }) => kind !== 'file');
  return (
    <Box rowGap="xs">
      {shown.map((attachment) => (
        <CustomImageAttachment key={attachment.key} attachment={attachment} />
      ))}
      {files.map((attachment) => (
        <CustomFileAttachment key={attachment.key} attachment={attachment} />
      ))}
    </Box>
  );
}

import { useState } from 'react';
import type { ChatAttachment } from '@/core/chat/chatTypes';
import { Button } from '@/design/buttons/Button';
import { CloseButton } from '@/design/headers/CloseButton';
import { Image } from '@/design/images/Image';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Modal } from '@/design/modals/Modal';
import { Box } from '@/design/primitives/Box';
import { Video } from '@/design/video/Video';
import { PinchViewer } from '@/media/cropper/PinchViewer';
import { useSignedFile } from './useSignedFile';

const WIDTH = 240;
const TALLEST = 320;
/** Of a narrow phone's width, what a message has for it. */
const SHARE = 0.64;

/** A picture or a film. Its place is kept while it loads, so that the messages around it don't move. */
export function CustomImageAttachment({ attachment }: { attachment: ChatAttachment }) {
  const { key, kind, name, width, height } = attachment;
  const url = useSignedFile(key);
  const window = useWindowDimensions();
  const [isOpen, setIsOpen] = useState(false);
  const ratio = width && height ? height / width : 0.75;
  const shownWidth = Math.min(WIDTH, window.width * SHARE, TALLEST / ratio);
  const size = { width: shownWidth, height: shownWidth * ratio };
  return (
    <Box {...size} borderRadius="photoStreamImage" overflow="hidden" backgroundColor="greyLighter">
      {url && kind === 'video' && <Video source={{ uri: url }} useNativeControls {...size} />}
      {url && kind === 'image' && (
        <Button variant="default" accessibilityLabel={`Open ${name}`} onPress={() => setIsOpen(true)}>
          <Image
            source={{ uri: url }}
            isSignedURL
            accessibilityLabel={name}
            contentFit="contain"
            style={size}
          />
        </Button>
      )}
      <Modal visible={isOpen} borderRadius="none" backgroundColor="black" onDismiss={() => setIsOpen(false)}>
        {url && <PinchViewer url={url} isSignedURL viewport={window} />}
        <Box position="absolute" top={12} left={12} backgroundColor="softBlack" borderRadius="searchBarRound">
          <CloseButton iconColor="white" onPress={() => setIsOpen(false)} />
        </Box>
      </Modal>
    </Box>
  );
}

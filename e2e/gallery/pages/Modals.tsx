import { useRef, useState } from 'react';
import { TextInput } from 'react-native';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Modal } from '@/design/modals/Modal';
import { NativePrompt, type NativePromptHandle } from '@/design/modals/NativePrompt';
import { Carousel, CarouselItem, type CarouselPageProps } from '@/design/modals/StepCarousel';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { AppFrame } from '../AppFrame';

const First = (props: CarouselPageProps) => (
  <CarouselItem {...props} title="Folders" description="Everything about one topic." />
);
const Second = (props: CarouselPageProps) => (
  <CarouselItem {...props} title="Tools" description="Lists, notes and more." />
);
const Third = (props: CarouselPageProps) => (
  <CarouselItem {...props} title="People" description="Share it with your family." />
);

function Modals() {
  const [open, setOpen] = useState('');
  const [name, setName] = useState('The Parkers');
  const [typed, setTyped] = useState('');
  const prompt = useRef<NativePromptHandle>(null);
  return (
    <Box padding="xl" gap="s">
      <Text>{`Name: ${name}, typed ${typed}`}</Text>
      <ActionButton variant="primaryAction" label="Prompt" onPress={() => prompt.current?.show()} />
      <ActionButton variant="primaryAction" label="Card" onPress={() => setOpen('card')} />
      <ActionButton variant="primaryAction" label="Carousel" onPress={() => setOpen('carousel')} />
      <NativePrompt
        ref={prompt}
        title="Add a family name"
        description="Your family sees it above its folders."
        showTextInput
        textInputValue={name}
        onChangeText={setTyped}
        cancelButtonLabel="Cancel"
        acceptButtonLabel="Add"
        acceptButtonBold
        onAccept={setName}
      />
      <Modal visible={open === 'card'} onDismiss={() => setOpen('')} contentWidth={280} padding="l">
        <Text>A card</Text>
        <TextInput accessibilityLabel="Word" style={{ borderWidth: 1 }} onChangeText={setTyped} />
        <ActionButton variant="primaryAction" label="Inside" onPress={() => setTyped('inside')} />
      </Modal>
      <Carousel
        visible={open === 'carousel'}
        width={320}
        items={[First, Second, Third]}
        onPressLast={() => setOpen('')}
      />
    </Box>
  );
}

export default function ModalsPage() {
  return (
    <AppFrame>
      <Modals />
    </AppFrame>
  );
}

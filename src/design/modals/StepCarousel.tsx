import { type ComponentType, type ReactNode, type RefObject, useRef } from 'react';
import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { FlatList } from '../scrolling/FlatList';
import { Modal } from './Modal';

export interface CarouselPageProps {
  itemNumber: number;
  totalItems: number;
  onPressBack?: (() => void) | undefined;
  onPressNext: () => void;
}

type CarouselPage = ComponentType<CarouselPageProps>;

export interface CarouselProps {
  visible: boolean;
  width: number;
  /** The names of the pages are their keys. */
  items: readonly CarouselPage[];
  onPressLast?: (() => void) | undefined;
}

/** Explains something step by step; only its buttons turn the pages. */
export function Carousel({ visible, width, items, onPressLast }: CarouselProps) {
  const list = useRef<FlatList<CarouselPage>>(null);
  return (
    <Modal visible={visible} dismissable={false} contentWidth={width}>
      <FlatList
        ref={list}
        data={items}
        horizontal
        pagingEnabled
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        keyExtractor={(Page) => Page.displayName ?? Page.name}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        renderItem={({ item: Page, index }) => (
          <Box width={width}>
            <Page
              itemNumber={index + 1}
              totalItems={items.length}
              {...createButtonOnPressFunctions(list, index, items.length - 1, onPressLast)}
            />
          </Box>
        )}
      />
    </Modal>
  );
}

export function createButtonOnPressFunctions(
  list: RefObject<Pick<FlatList, 'scrollToIndex'> | null>,
  index: number,
  lastIndex: number,
  onPressLast: () => void = () => {},
) {
  const turnTo = (page: number) => () => list.current?.scrollToIndex({ index: page, animated: true });
  return {
    onPressIndex: turnTo(index),
    onPressBack: index > 0 ? turnTo(index - 1) : undefined,
    onPressNext: index === lastIndex ? onPressLast : turnTo(index + 1),
  };
}

export interface CarouselItemProps extends CarouselPageProps {
  headerImageComponent?: ReactNode;
  title: string;
  description: string;
}

export function CarouselItem(props: CarouselItemProps) {
  const { headerImageComponent, itemNumber, totalItems, title, description, onPressBack, onPressNext } =
    props;
  return (
    <Box width={320}>
      {headerImageComponent}
      <Box backgroundColor="white" padding="xl">
        <StepNumberPill text={`${itemNumber} of ${totalItems}`} />
        <Information title={title}>
          <Text>{description}</Text>
        </Information>
        <CarouselButtons
          showBackButton={Boolean(onPressBack)}
          backButtonLabel="Back"
          nextButtonLabel={itemNumber === totalItems ? 'Got it' : 'Next'}
          onPressBack={onPressBack}
          onPressNext={onPressNext}
        />
      </Box>
    </Box>
  );
}

export interface CarouselButtonsProps {
  showBackButton?: boolean;
  backButtonLabel: string;
  nextButtonLabel: string;
  backButtonDisabled?: boolean;
  nextButtonDisabled?: boolean;
  onPressBack?: (() => void) | undefined;
  onPressNext: () => void;
}

export function CarouselButtons(props: CarouselButtonsProps) {
  return (
    <Box variant="basicRow" justifyContent="space-between" marginTop="xxl">
      {props.showBackButton ? (
        <Button disabled={props.backButtonDisabled} onPress={props.onPressBack}>
          {props.backButtonLabel}
        </Button>
      ) : (
        <Box />
      )}
      <Button disabled={props.nextButtonDisabled} onPress={props.onPressNext}>
        {props.nextButtonLabel}
      </Button>
    </Box>
  );
}

export function Information({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <>
      <Text variant="display-m" fontWeight="medium" paddingVertical="xs">
        {title}
      </Text>
      {children}
    </>
  );
}

export function StepNumberPill({ text }: { text: string }) {
  return (
    <Box
      alignSelf="flex-start"
      paddingHorizontal="s"
      paddingVertical="xxs"
      borderWidth={1}
      borderColor="black"
      borderRadius="pillText"
    >
      <Text variant="metadata-s" fontWeight="medium">
        {text}
      </Text>
    </Box>
  );
}

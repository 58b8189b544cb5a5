import { useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, type ScrollViewInstance, StyleSheet } from 'react-native';
import connectCalendar from '@/assets/images/onboarding/connect-calendar.webp';
import mealPlanner from '@/assets/images/onboarding/meal-planner.webp';
import shareFolders from '@/assets/images/onboarding/share-folders.webp';
import shareResponsibilities from '@/assets/images/onboarding/share-responsibilities.webp';
import shareTodos from '@/assets/images/onboarding/share-todos.webp';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { OnboardingDescriptiveImage } from '@/features/accounts/onboarding/OnboardingDescriptiveImage';

const PAGE_MS = 4000;

const pages = [
  {
    subtitle: 'Welcome!',
    title: 'Tarvo helps your family share responsibilities',
    description:
      'Tarvo is trusted by 100,000+ families from all over the world to help their family get organized.',
    image: shareResponsibilities,
  },
  {
    subtitle: 'Family calendar',
    title: "Tarvo's calendar was made specifically for families",
    description:
      "Add all your family members, connect external calendars. and see everyone's schedules side-by-side.",
    image: connectCalendar,
  },
  {
    subtitle: "Shared to-do's",
    title: "Tarvo's shared to-do's will help you get stuff done",
    description:
      'Create to-do lists, schedule reoccurring tasks, and set reminders to help your family work together.',
    image: shareTodos,
  },
  {
    subtitle: 'Meal planner',
    title: "Tarvo's meal planner will help you stay aligned",
    description:
      'Create a dynamic meal plan, make multiple shopping lists, buy groceries and discover new recipes together.',
    image: mealPlanner,
  },
  {
    subtitle: 'Folders',
    title: "Tarvo's shared folders will help keep you organized",
    description:
      'Folders are infinitely customizable with nine different shared tools to help you organize anything your family needs.',
    image: shareFolders,
  },
];

export function WelcomeCarousel() {
  const { width } = useWindowDimensions();
  const [active, setActive] = useState(0);
  const list = useRef<ScrollViewInstance>(null);
  const [isStill, setIsStill] = useState(false);
  const [isHeld, setIsHeld] = useState(false);

  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setIsStill);
  }, []);
  // A page stays its full time from the moment it became active, also after a swipe.
  useEffect(() => {
    if (isStill || isHeld) return;
    const timer = setInterval(() => {
      list.current?.scrollTo({ x: ((active + 1) % pages.length) * width, animated: true });
    }, PAGE_MS);
    return () => clearInterval(timer);
  }, [active, width, isStill, isHeld]);

  return (
    <Box flex={1} onFocus={() => setIsHeld(true)} onBlur={() => setIsHeld(false)}>
      <ScrollView
        ref={list}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setActive(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {pages.map((page) => (
          <ScrollView
            key={page.title}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.page}
          >
            <OnboardingDescriptiveImage {...page} />
          </ScrollView>
        ))}
      </ScrollView>
      <Pager numPages={pages.length} activePageIndex={active} />
    </Box>
  );
}

interface PagerProps {
  numPages: number;
  activePageIndex: number;
}

function Pager({ numPages, activePageIndex }: PagerProps) {
  return (
    <Box flexDirection="row" justifyContent="center" marginVertical="m" gap="xxs">
      {Array.from({ length: numPages }, (_, index) => (
        <Shape
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
          key={index}
          variant="circle"
          size={9}
          backgroundColor={index === activePageIndex ? 'softBlack' : 'neutralGrey'}
        />
      ))}
    </Box>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, justifyContent: 'center' } });

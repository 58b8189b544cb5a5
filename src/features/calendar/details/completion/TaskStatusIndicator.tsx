import { Icon } from '@/design/icons/Icon';
import { Shape } from '@/design/primitives/Shape';
import { translateColorValues } from '@/design/theme/colorMaths';
import { TaskStatus } from '@/graphql/operations.generated';

interface TaskStatusIndicatorProps {
  taskStatus?: TaskStatus | null | undefined;
  backgroundColor: string;
  size?: number | undefined;
}

export function TaskStatusIndicator({ taskStatus, backgroundColor, size = 20 }: TaskStatusIndicatorProps) {
  const [, , open, complete] = translateColorValues(backgroundColor);
  const isComplete = taskStatus === TaskStatus.complete;
  return (
    <Shape variant="circle" size={size} backgroundColor={isComplete ? complete : open}>
      {isComplete && <Icon name="Check" size={size - 8} color="white" />}
    </Shape>
  );
}

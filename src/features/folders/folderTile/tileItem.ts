import type { DiscussionListInfoFragment, PlanDataFragment } from '@/graphql/operations.generated';

export type FolderTileVariant = 'active' | 'archived' | 'sorting' | 'template';

export type FolderRecord = DiscussionListInfoFragment;
export type TemplateRecord = PlanDataFragment;
export type TileItem = FolderRecord | TemplateRecord;

export const canPullToRefresh = true;

export const canPullToRefresh = false;

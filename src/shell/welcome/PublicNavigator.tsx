import { Welcome } from './Welcome';

/** All that a signed-out user sees. */
export const PublicNavigator = () => <Welcome />;

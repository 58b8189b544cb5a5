import { NoticeRoom } from '../layout/NoticeRoom';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';

interface ListInputs {
  horizontal?: boolean | null | undefined;
  ListFooterComponent?: ComponentInput;
}

/** What stands at the end of a list. */
export const withNoticeRoom = ({ horizontal, ListFooterComponent }: ListInputs) => (
  <>
    {renderPropsComponent(ListFooterComponent)}
    {!horizontal && <NoticeRoom />}
  </>
);

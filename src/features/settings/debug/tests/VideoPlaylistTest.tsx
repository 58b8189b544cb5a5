import invite from '@/assets/videos/education-invite.mp4';
import together from '@/assets/videos/education-together.mp4';
import tools from '@/assets/videos/education-tools.mp4';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { showAlert } from '@/core/state/dialogs';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Playlist } from '@/design/video/Playlist';

const SOURCES = [
  { source: together, analyticsId: '1_Chores_Intro_Onboarding.mp4' },
  { source: tools, analyticsId: '2_Chores To do list_Onboarding.mp4' },
  { source: together, analyticsId: '3_Chores_Simple_Checklist_Onboarding.mp4' },
  { source: tools, analyticsId: '4_Chores_Event_List_Onboarding.mp4' },
  { source: together, analyticsId: '5_Chores_Add_Tool_Onboarding.mp4' },
  { source: invite, analyticsId: '6_Chores_Invite_Onboarding.mp4' },
];

/** Six films in a row. */
export function VideoPlaylistTest() {
  const { width } = useWindowDimensions();
  return (
    <Playlist
      sources={SOURCES}
      width={width}
      onError={(index, error) => console.log('error', index, error)}
      onLoad={(index) => console.log('load', index)}
      onSkipNext={(index) => console.log('skip forward', index)}
      onSkipPrevious={(index) => console.log('skip back', index)}
      onSkipPreviousFromFirst={useCloseScreen()}
      onComplete={() => showAlert('Playlist completed!')}
    />
  );
}

// News about the product.
import { DAY } from '../dates/dates.ts';
import type { Person, UpdateRecord } from '../records.ts';
import type { Store } from '../storage/store.ts';
import { addPublicPicture } from './pictures.ts';

export function seedUpdates(store: Store, owner: Person, now: Date): void {
  const text = (...parts: object[]) => JSON.stringify(parts);
  const add = (daysAgo: number, update: Partial<UpdateRecord> & Pick<UpdateRecord, 'id' | 'title'>) =>
    store.table('updates').put({
      shortDescription: '',
      description: text(),
      titleImage: null,
      image: null,
      imageDestinationType: null,
      imageDestinationUrl: null,
      buttonText: null,
      buttonUrl: null,
      date: new Date(now.getTime() - daysAgo * DAY).toISOString(),
      readBy: [],
      ...update,
    });

  const [chat, search] = ['update-chat', 'update-search'].map((name) => addPublicPicture(store, name, owner));
  add(40, {
    id: 'update-photos',
    title: 'Family photos',
    description: text({ text: 'The pictures above your tabs now change by themselves.' }),
  });
  add(12, {
    id: 'update-search',
    title: 'Find it again',
    shortDescription: 'One search for everything',
    description: text(
      { text: 'One search', font_weight: 'bold' },
      {
        text: 'now finds every list, recipe, event and note of your family. Press the field at the top of a tab.',
      },
    ),
    titleImage: search,
    image: search,
    buttonText: 'See what your family did',
    buttonUrl: 'tarvo://activityfeed',
  });
  add(2, {
    id: 'update-chat',
    title: 'Talk where the plans are',
    shortDescription: 'Every shared folder has a chat',
    description: text(
      { text: 'Every shared folder has its own chat.', font_weight: 'bold' },
      { text: 'Send photos and files, answer in threads, and see who has read what you wrote.' },
    ),
    titleImage: chat,
    image: chat,
    imageDestinationType: 'video',
    imageDestinationUrl: addPublicPicture(store, 'education-together', owner, 'mp4'),
  });
}

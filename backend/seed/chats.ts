// What the demo family has written to each other lately.
import { announceInChat, react, readChat, sendMessage } from '../chat/messages.ts';
import type { ChatAttachment, ChatMessage, Folder, Person } from '../records.ts';
import type { Store } from '../storage/store.ts';
import type { DemoFamily } from './people.ts';
import { Writer } from './writer.ts';

const MINUTES_A_DAY = 24 * 60;

export function seedChats(store: Store, { nora, sam, maya, rose }: DemoFamily, now: Date): void {
  const folderNamed = (name: string) =>
    store
      .table('folders')
      .all()
      .find((folder) => folder.name.includes(name)) as Folder;
  let count = 0;
  const as = (person: Person, minutesAgo: number) =>
    new Writer(store, person, now, minutesAgo / MINUTES_A_DAY).context;
  const say = (
    folder: Folder,
    person: Person,
    minutesAgo: number,
    text: string,
    rest: { thread?: string; attachments?: ChatAttachment[] } = {},
  ): ChatMessage => {
    count += 1;
    const id = `demo-message-${String(count).padStart(4, '0')}`;
    return sendMessage(as(person, minutesAgo), folder, { id, text, ...rest });
  };

  const home = folderNamed('Home');
  announceInChat(as(nora, 9 * MINUTES_A_DAY), home, 'Nora added Rose');
  say(home, rose, 9 * MINUTES_A_DAY - 10, 'Hello everybody! So this is where you all are 😊');
  const dinner = say(home, nora, 1500, 'Dinner at Grandma’s on Friday. Who brings dessert?');
  say(home, maya, 1490, 'I can bake brownies', { thread: dinner.id });
  say(home, rose, 1400, 'Lovely, I have ice cream', { thread: dinner.id });
  for (const person of [sam, maya]) react(as(person, 1480), home, dinner.id, 'heart', true);
  say(home, sam, 185, 'The plumber comes tomorrow between 8 and 10');
  const thanks = say(home, nora, 180, 'I’m at home until nine, then Rose can take over');
  react(as(rose, 170), home, thanks.id, 'thumbsUp', true);
  say(home, sam, 25, 'Who fetches Leo today?');

  const school = folderNamed('School');
  const picture: ChatAttachment = {
    key: 'demo-family-picnic.webp',
    name: 'picnic.webp',
    size: 23_816,
    kind: 'image',
    width: 960,
    height: 720,
  };
  say(school, nora, 2900, 'From the class picnic', { attachments: [picture] });
  say(school, maya, 2890, '😂 Leo ate three pieces of cake');
  say(school, maya, 60, 'Can somebody sign my trip form?');

  const leaveUnread = (count: number, { id }: Folder, ...people: Person[]) => {
    const folder = store.table('folders').get(id)!;
    for (const person of people) readChat(as(person, 0), folder, folder.chatNumber - count);
  };
  leaveUnread(0, home, sam);
  leaveUnread(1, home, nora, maya, rose);
  leaveUnread(0, school, nora, maya);
  leaveUnread(1, school, sam);
}

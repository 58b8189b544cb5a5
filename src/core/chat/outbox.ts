import { tellFailure } from '@/core/data/changes';
import { deleteItemSync, getItemSync, setItemSync } from '@/core/state/storage';
import { ChatRefusal, chatRequest } from './chatRequest';
import type { ChatMessage } from './chatTypes';
import type { Task } from './mergeMessages';

type Answered = (task: Task, message: ChatMessage | undefined) => void;

function ask(task: Task): Promise<ChatMessage> {
  const messages = `/${task.chatId}/messages`;
  const message = `${messages}/${task.messageId}`;
  if (task.kind === 'edit') return chatRequest('PUT', message, { text: task.text });
  if (task.kind === 'remove') return chatRequest('DELETE', message);
  if (task.kind === 'react')
    return chatRequest(task.isGiven ? 'POST' : 'DELETE', `${message}/reactions/${task.reaction}`);
  const { messageId: id, text, attachments, thread } = task;
  return chatRequest('POST', messages, { id, text, attachments, thread });
}

const keyOf = (personId: string) => `chat-outbox-${personId}`;

export const hasWaiting = (personId: string): boolean => getItemSync(keyOf(personId), false) !== undefined;

/** What one person has done in the chats goes out in its order, through breaks of the connection and reloads. */
export class Outbox {
  readonly #key: string;
  readonly #answered: Answered;
  #tasks: readonly Task[];
  #isWorking = false;
  #isClosed = false;

  constructor(personId: string, answered: Answered) {
    this.#key = keyOf(personId);
    this.#answered = answered;
    this.#tasks = JSON.parse(getItemSync(this.#key, false) ?? '[]');
  }

  get tasks(): readonly Task[] {
    return this.#tasks;
  }

  add(task: Task): void {
    this.#save([...this.#tasks, task]);
    this.work();
  }

  /** Sends a refused message again, behind all others. */
  retry(messageId: string): void {
    const refused = this.#tasks.find((task) => task.messageId === messageId && task.kind === 'send');
    if (refused?.kind !== 'send') return;
    const { isRefused: _, ...task } = refused;
    this.#save([...this.#tasks.filter((entry) => entry !== refused), task]);
    this.work();
  }

  /** Forgets all that was to happen to a message which the server hasn't got; tells whether there was one. */
  withdraw(messageId: string): boolean {
    const sending = this.#tasks.find((task) => task.messageId === messageId && task.kind === 'send');
    if (sending?.kind !== 'send' || !sending.isRefused) return false;
    this.#save(this.#tasks.filter((task) => task.messageId !== messageId));
    return true;
  }

  async work(): Promise<void> {
    if (this.#isWorking) return;
    this.#isWorking = true;
    for (let task = this.#next(); task && !this.#isClosed; task = this.#next()) {
      try {
        const message = await ask(task);
        this.#settle(task, message);
      } catch (error) {
        if (this.#isClosed) break;
        if (!(error instanceof ChatRefusal)) {
          tellFailure();
          break;
        }
        this.#settle(task, undefined);
      }
    }
    this.#isWorking = false;
  }

  close(): void {
    this.#isClosed = true;
    this.#tasks = [];
    deleteItemSync(this.#key, false);
  }

  #next = () => this.#tasks.find((task) => task.kind !== 'send' || !task.isRefused);

  #settle(task: Task, message: ChatMessage | undefined): void {
    if (this.#isClosed) return;
    const isKept = !message && task.kind === 'send';
    this.#save(
      this.#tasks.flatMap((entry) => {
        if (entry !== task) return entry;
        return isKept ? { ...task, isRefused: true } : [];
      }),
    );
    this.#answered(task, message);
  }

  #save(tasks: readonly Task[]): void {
    this.#tasks = tasks;
    if (tasks.length > 0) setItemSync(this.#key, JSON.stringify(tasks), false);
    else deleteItemSync(this.#key, false);
  }
}

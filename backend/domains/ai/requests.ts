// What people ask the assistant for. Requests are kept until they are done, so that a restart loses none.
import { randomUUID } from 'node:crypto';
import { membershipOf } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Tool } from '../../records.ts';
import type { Service } from '../../service.ts';
import { once } from '../../tries.ts';
import { findTool, openTool, toolChanged, updateTool } from '../tools/tools.ts';
import { fillFolder, fillTool } from './fill.ts';

const THINKING = 1500;
/** Nobody reads more than this of what somebody asks for. */
const LONGEST_PROMPT = 2000;

/** Marks a tool as being filled, and fills it a little later. */
function begin(context: Context, toolId: string, prompt: string): Tool {
  const tool = openTool(context, toolId);
  updateTool(context.store, tool.id, { aiGeneratingAt: context.now().toISOString() });
  toolChanged(context, tool.id);
  request(context, tool.id, prompt);
  return tool;
}

/** Fills a tool once, however often the request arrives. */
export const requestContent = (context: Context, toolId: string, prompt: string): unknown =>
  once(
    context,
    { toolId, prompt, idempotencyKey: context.retryKey },
    { make: () => begin(context, toolId, prompt), find: () => undefined, change: () => {} },
  );

/** Gives a new folder its name and its tools a little later. */
export const requestTools = (context: Context, folderId: string, prompt: string): void =>
  request(context, folderId, prompt);

function request(context: Context, targetId: string, prompt: string): void {
  const personId = context.viewer.id;
  const { id } = context.store.table('aiRequests').put({ id: randomUUID(), targetId, personId, prompt });
  context.later(THINKING, (later) => answer(later, id));
}

function answer(context: Context, id: string): void {
  const { store } = context;
  const request = store.table('aiRequests').get(id);
  if (!request) return;
  store.table('aiRequests').delete(id);
  const tool = findTool(store, request.targetId);
  const folder = store.table('folders').get(tool?.folderId ?? request.targetId);
  if (tool) updateTool(store, tool.id, { aiGeneratingAt: null });
  // Meanwhile somebody may have deleted it, or whoever asked may have left.
  if (!folder || !membershipOf(context, folder.id)) return;
  const prompt = request.prompt.slice(0, LONGEST_PROMPT);
  if (tool) fillTool(context, tool, prompt);
  else fillFolder(context, folder, prompt);
}

/** Takes up what was cut off when the service stopped. */
export function resumeRequests(service: Service): void {
  const { store } = service;
  for (const { id, personId } of store.table('aiRequests').all()) {
    const person = store.table('people').get(personId);
    if (person) service.contextFor(person).later(0, (later) => answer(later, id));
    else store.table('aiRequests').delete(id);
  }
}

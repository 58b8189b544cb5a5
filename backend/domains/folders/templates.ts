import { openFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Filter } from '../../graphql/filter.ts';
import type { Folder } from '../../records.ts';
import { addCover, drawingUrl } from '../../seed/pictures.ts';
import { nameFinder } from '../../typedWords.ts';
import type { InstallPlanInput, Plan } from '../../types.generated.ts';
import { createFolder } from './folders.ts';
import { type FolderTemplate, folderTemplates } from './templateTable.ts';
import { addTool } from './toolTemplate.ts';

const toPlan = (
  { baseUrl }: Pick<Context, 'baseUrl'>,
  { id, name, emoji, background, cover, description }: FolderTemplate,
): Plan => ({
  id,
  slug: id,
  name,
  emoji,
  background,
  coverPhoto: cover ? { id: cover, url: drawingUrl(baseUrl, cover) } : null,
  description,
  status: 'approved',
});

export function findTemplates(context: Context, filter: Filter): Plan[] {
  const isFound = nameFinder(filter.search);
  return folderTemplates
    .filter(({ onboarding }) => !filter.flag('onboarding') || onboarding)
    .filter(({ name }) => isFound(name))
    .map((template) => toPlan(context, template));
}

/** Makes a folder with the template's look and tools. */
export function installTemplate(context: Context, input: InstallPlanInput): Folder {
  const template = folderTemplates.find(({ id }) => id === input.planId);
  if (!template) throw new Error('There is no such template.');
  const folder = createFolder(context, {
    name: `${template.emoji} ${template.name}`,
    background: template.background,
    description: template.description,
    userIds: input.userIds,
  });
  for (const tool of template.tools) addTool(context, folder.id, tool);
  if (template.cover) addCover(context.store, folder, `${template.cover}~${folder.id}`, context.viewer);
  return openFolder(context, folder.id);
}

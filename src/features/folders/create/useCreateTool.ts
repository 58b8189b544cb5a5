import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import type { ToolKind } from '@/core/config/toolKinds';
import { createRetryKeys } from '@/core/data/useRetryKeys';
import { getCurrencyLocale } from '@/core/money/currency';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { getSettingsValue } from '@/core/state/settings';
import { getScreenAndParamsByItemType, type ToolScreen } from '@/features/tools/toolTypes';
import { useCreateListMutation } from '@/graphql/operations.generated';
import { useAddNote } from './useAddNote';
import { useAddWidget } from './useAddWidget';

export interface CreatedTool {
  /** Where the new tool is shown. */
  screenAndParams: ToolScreen;
}

interface NewTool {
  tool: ToolKind;
  discussionId: string;
}

/** The sheet of new things is gone before the answer: whoever tries again does so in another one. */
const once = createRetryKeys();

/** One sheet is in one currency for everybody, once its maker has chosen one. */
function chosenCurrency(): string | undefined {
  const currency = getSettingsValue('currency');
  return currency === getCurrencyLocale().currency ? undefined : JSON.stringify({ currency });
}

/** Makes a tool in a folder; on the screen of a subfolder, inside that one. */
export function useCreateTool() {
  const params = useContext(NavigationRouteContext)?.params as { stackId?: string } | undefined;
  const stackId = params?.stackId;
  const [createList] = useCreateListMutation();
  const addNote = useAddNote();
  const { createWeatherForecastWidget } = useAddWidget();

  const create = async ({ tool, discussionId }: NewTool): Promise<CreatedTool | undefined> => {
    const place = stackId ?? discussionId;
    if (tool === 'WeatherForecast') {
      const { data } = await once(`${tool} ${place}`, (idempotencyKey) =>
        createWeatherForecastWidget({ discussionId, stackId, idempotencyKey }),
      );
      Analytics.track('add_tool', { type: tool });
      const widget = data?.createWidget?.widget;
      return widget
        ? { screenAndParams: getScreenAndParamsByItemType(undefined, widget.id, tool) }
        : undefined;
    }
    if (tool === 'Note') {
      const { data } = await once(`Note ${place}`, (idempotencyKey) =>
        addNote({ discussionId, idempotencyKey, name: DEFAULT_TOOL_TITLE, stackId }),
      );
      return shown(tool, data?.createNote?.note);
    }
    const metadata = tool === 'ExpenseList' ? chosenCurrency() : undefined;
    const input = { type: tool, name: DEFAULT_TOOL_TITLE, stackId, metadata };
    const { data } = await once(`${tool} ${place}`, (idempotencyKey) =>
      createList({ variables: { input: { input, discussionId, idempotencyKey } } }),
    );
    return shown(tool, data?.createList?.list);
  };

  const handleCreateTool = async (newTool: NewTool) => {
    try {
      return await create(newTool);
    } catch (error) {
      sendError(error);
      return undefined;
    }
  };
  return { handleCreateTool };
}

interface ToolRecord {
  id: string;
  discussion: { externalChatId: string | null } | null;
}

function shown(type: ToolKind, record: ToolRecord | null | undefined): CreatedTool | undefined {
  Analytics.track('add_tool', { type });
  if (!record) return undefined;
  const { screen, params } = getScreenAndParamsByItemType(record.discussion?.externalChatId, record.id, type);
  return { screenAndParams: { screen, params: { ...params, autofocus: true } } as ToolScreen };
}

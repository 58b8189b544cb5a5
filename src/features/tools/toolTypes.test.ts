import { describe, expect, it } from 'vitest';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { getFormattedListMetadata } from './listMetadata';
import { getIconNameByToolType, getScreenAndParamsByItemType } from './toolTypes';

describe('a tool', () => {
  it.each([
    ['CheckList', 'Checklist', 'CheckList', { listId: '7', externalChatId: 'chat' }],
    ['Note', 'Note', 'Note', { id: '7', externalChatId: 'chat' }],
    ['WeatherForecast', 'Weather forecast', 'WeatherLocationPicker', { widgetId: '7' }],
    ['Widget', 'Weather forecast', 'Folder', { externalChatId: 'chat' }],
    ['Discussion', 'Tool', 'Folder', { externalChatId: 'chat' }],
    [undefined, 'Tool', 'Folder', { externalChatId: 'chat' }],
  ])('%s has the name %s and opens %s', (type, name, screen, params) => {
    expect(getReadableToolType(type)).toBe(name);
    expect(getScreenAndParamsByItemType('chat', '7', type)).toEqual({ screen, params });
  });

  it('has an icon, also as the item of a list', () => {
    expect(getIconNameByToolType('Discussion')).toBe('FolderOutline');
    expect(getIconNameByToolType('ListItem', 'MealPlan')).toBe('ForkAndSpoon');
    expect(getIconNameByToolType('ListItem')).toBe('ListCheck');
  });

  it.each([
    ['ExpenseList', { show_budget: false, currency: 'EUR' }],
    ['MealPlan', { start_date: '2027-01-04' }],
    ['TaskList', undefined],
  ])('%s resends its metadata whole, without what is unset', (type, metadata) => {
    const list = { showBudget: false, budgetTotal: null, currency: 'EUR', startDate: '2027-01-04' };
    expect(getFormattedListMetadata(type, list)).toEqual(metadata);
  });
});

// The views of two calendar libraries, drawn when the page is told to.
import FullCalendar from '@fullcalendar/react';
import dayGrid from '@fullcalendar/react/daygrid';
import '@fullcalendar/react/skeleton.css';
import classicTheme from '@fullcalendar/react/themes/classic';
import '@fullcalendar/react/themes/classic/palette.css';
import '@fullcalendar/react/themes/classic/theme.css';
import timeGrid from '@fullcalendar/react/timegrid';
import { format, getDay, parse, startOfWeek } from 'date-fns';
import { Calendar, dateFnsLocalizer } from 'react-big-calendar';
import 'react-big-calendar/lib/css/react-big-calendar.css';
import { createElement, createRef } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { periods, timeUntilPainted } from './periods.ts';

const view = new URLSearchParams(location.search).get('view') === 'month' ? 'month' : 'week';
const { first, after, events } = periods[view];

const root = createRoot(document.getElementById('root') as HTMLElement);
const draw = (element: Parameters<typeof root.render>[0]) => flushSync(() => root.render(element));

const localizer = dateFnsLocalizer({ format, parse, startOfWeek, getDay, locales: {} });
const bigCalendar = (count: number) =>
  createElement(Calendar, {
    localizer,
    events,
    view,
    date: after(first, count),
    onView: () => {},
    onNavigate: () => {},
    style: { height: 850 },
  });

const fullCalendar = createRef<{ getApi: () => { next: () => void } }>();

Object.assign(window, {
  'react-big-calendar': {
    show: () => timeUntilPainted(() => draw(bigCalendar(0))),
    next: () => timeUntilPainted(() => draw(bigCalendar(1))),
  },
  fullcalendar: {
    show: () =>
      timeUntilPainted(() =>
        draw(
          createElement(FullCalendar as never, {
            ref: fullCalendar,
            plugins: [dayGrid, timeGrid, classicTheme],
            initialView: view === 'week' ? 'timeGridWeek' : 'dayGridMonth',
            initialDate: first,
            events,
            height: 850,
          }),
        ),
      ),
    next: () => timeUntilPainted(() => flushSync(() => fullCalendar.current?.getApi().next())),
  },
});

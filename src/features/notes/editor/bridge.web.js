// Runs inside the editor's page. The app outside sends commands and hears of what happens.
(() => {
  const isInApp = Boolean(window.ReactNativeWebView);
  const tell = (message) => {
    const text = JSON.stringify(message);
    if (isInApp) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, '*');
  };

  const { Quill } = window;
  const Delta = Quill.import('delta');
  const formats = ['header', 'blockquote', 'list', 'bold', 'underline', 'italic', 'strike', 'indent', 'link'];

  /** Where pictures belong that are still on their way. */
  const places = new Map();
  const keepPlace = (key) => void places.set(key, lastSelection().index);
  const movePlaces = (change) => {
    for (const [key, index] of places) places.set(key, change.transformPosition(index, true));
  };

  let pictures = 0;
  /** Pictures that are pasted or dropped aren't kept in the text: the app stores them as it does others. */
  async function takePicture(uri) {
    pictures += 1;
    const place = `picture ${pictures}`;
    keepPlace(place);
    tell({ event: 'picture', uri: await uri, place });
  }

  const read = (file) =>
    new Promise((resolve) => {
      const reader = new FileReader();
      reader.onload = () => resolve(reader.result);
      reader.readAsDataURL(file);
    });

  function takePictures(range, files) {
    quill.setSelection(range, 'silent');
    for (const file of files) takePicture(read(file));
  }

  class Clipboard extends Quill.import('modules/clipboard') {
    onPaste(range, { text, html }) {
      const page = new DOMParser().parseFromString(html ?? '', 'text/html');
      // Those of documents and mails, of which some lead to files of the computer.
      const own = [...page.querySelectorAll('img:not([src^="http"])')];
      for (const picture of own) picture.remove();
      super.onPaste(range, { text, html: html && page.documentElement.outerHTML });
      for (const { src } of own) if (src.startsWith('data:')) takePicture(src);
    }
  }
  Quill.register('modules/clipboard', Clipboard, true);

  const quill = new Quill('#editor', {
    formats: [...formats, 'image'],
    modules: {
      toolbar: false,
      // Tab goes on to the buttons, but for lists.
      keyboard: { bindings: { tab: null } },
      uploader: { handler: takePictures },
      history: { userOnly: true },
    },
  });

  const EMPTY = '<p><br></p>';

  let spare;
  /** A format that waits for its first letter parts the text around it, and is nothing that somebody has written. */
  function writtenHTML() {
    if (!quill.root.querySelector('.ql-cursor')) return quill.getSemanticHTML();
    spare ??= new Quill(document.createElement('div'), {
      formats: [...formats, 'image'],
      modules: { toolbar: false },
    });
    spare.setContents(quill.getContents(), 'silent');
    return spare.getSemanticHTML();
  }
  const html = () =>
    writtenHTML()
      .replaceAll('&nbsp;', ' ')
      .replaceAll('  ', ' &nbsp;')
      // At the end of a line, the space before the next word would be left out when the text is read.
      .replace(/ (?=<\/?(?:p|h\d|li|ul|ol|blockquote)\b)/g, '&nbsp;')
      .replace(/<p><\/p>/g, EMPTY) || EMPTY;
  const linkOf = ({ ops }) => ops.find(({ attributes }) => attributes?.link)?.attributes.link;

  /** Where the caret stands, or stood before something else got the focus. */
  const lastSelection = () => quill.getSelection() ?? quill.selection.savedRange;

  /** An editor without the focus doesn't take it from whatever else is typed into. */
  function goTo(index) {
    if (quill.hasFocus()) quill.setSelection(index, 0, 'user');
    else Object.assign(quill.selection.savedRange, { index, length: 0 });
  }

  /** Of the keyboard's second look at the text. */
  let lookAnew;

  const lettersOf = ({ ops }) =>
    ops.flatMap(({ insert, attributes }) => {
      const look = JSON.stringify(attributes ?? {});
      return (typeof insert === 'string' ? insert.split('') : [JSON.stringify(insert)]).map(
        (letter) => letter + look,
      );
    });

  /** From the first difference between two texts to the last. */
  function changeBetween(now, next) {
    const [before, after] = [lettersOf(now), lettersOf(next)];
    const shorter = Math.min(before.length, after.length);
    let start = 0;
    while (start < shorter && before[start] === after[start]) start += 1;
    let end = 0;
    while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end += 1;
    return new Delta()
      .retain(start)
      .delete(before.length - start - end)
      .concat(next.slice(start, after.length - end));
  }

  /** Other people's text comes in like something pasted: nothing in it runs. */
  const toContents = (body) =>
    // Of what is pasted, the last line end goes.
    quill.clipboard.convert({ html: `${body || EMPTY}${EMPTY}` });

  const commands = {
    /** Takes the place of the text `now`, unless somebody is just writing on. The caret stays at its word. */
    show(body, placeholder, now) {
      if (typeof now === 'string' && (quill.composition.isComposing || html() !== now)) return null;
      const next = toContents(body);
      // An editor that has a selection takes the focus from whatever else is typed into.
      if (!quill.hasFocus()) window.getSelection().removeAllRanges();
      if (quill.getLength() > 1) {
        const change = changeBetween(quill.getContents(), next);
        quill.updateContents(change, 'silent');
        movePlaces(change);
        const { savedRange } = quill.selection;
        if (!quill.getSelection()) savedRange.index = change.transformPosition(savedRange.index, true);
      } else {
        quill.setContents(next, 'silent');
      }
      if (placeholder) quill.root.dataset.placeholder = placeholder;
      return html();
    },
    html,
    focus() {
      // In a browser something else may have got it since.
      if (isInApp || document.hasFocus()) quill.focus();
    },
    write(text) {
      const { index } = lastSelection();
      quill.insertText(index, text, 'user');
      goTo(index + text.length);
    },
    blur: () => quill.blur(),
    format(name, value) {
      quill.format(name, value, 'user');
      // Safari gives the text the focus only now.
      clearTimeout(lookAnew);
      // Without a selection it changes nothing yet but the next letter.
      tellCaret();
    },
    selection() {
      const selection = quill.getSelection();
      if (!selection) return null;
      const { index, length } = selection;
      return {
        // A double or triple click takes the end of the line too.
        text: quill.getText(index, length).trimEnd(),
        link: length ? linkOf(quill.getContents(index, length)) : undefined,
      };
    },
    insertLink(replaced, text, link) {
      const { index } = lastSelection();
      // Somebody else may have written there meanwhile.
      if (quill.getText(index, replaced.length) === replaced)
        quill.deleteText(index, replaced.length, 'user');
      quill.insertText(index, text, { link }, 'user');
      quill.setSelection(index + text.length, 0, 'user');
    },
    keepPlace,
    insertImage(url, key) {
      const caret = lastSelection().index;
      const index = Math.min(places.get(key) ?? caret, quill.getLength() - 1);
      places.delete(key);
      quill.insertEmbed(index, 'image', url, 'user');
      quill.insertText(index + 1, '\n\n', 'user');
      // Of several at one place, the next one follows.
      for (const [other, at] of places) if (at === index) places.set(other, index + 2);
      if (caret === index) goTo(index + 2);
      // With the focus, the caret stays at its word by itself.
      else if (index < caret && !quill.hasFocus()) quill.selection.savedRange.index = caret + 3;
    },
  };

  const hear = ({ data, source }) => {
    if (!isInApp && source !== window.parent) return;
    const { id, name, inputs } = JSON.parse(data);
    tell({ id, result: commands[name](...inputs) ?? null });
  };
  window.addEventListener('message', hear);
  document.addEventListener('message', hear);

  quill.on('text-change', (change, _before, source) => {
    movePlaces(change);
    if (source === 'user') tell({ event: 'change', html: html() });
  });
  const tellCaret = () => {
    const range = quill.getSelection();
    if (!range) return;
    const { index } = range;
    const link =
      (index > 0 && linkOf(quill.getContents(index - 1, 1))) || linkOf(quill.getContents(index, 1));
    const { top, left } = (link && quill.getBounds(index)) || { top: 0, left: 0 };
    tell({ event: 'caret', formats: quill.getFormat(range), link: link || undefined, top, left });
  };
  quill.on('editor-change', tellCaret);
  // A browser gives the focus to the page, which means the text; on phones, a touch that scrolls does it too.
  window.addEventListener('focus', () => {
    if (!isInApp && !quill.hasFocus()) quill.focus({ preventScroll: true });
  });
  // The on-screen keyboard takes its room.
  window.addEventListener('resize', () => {
    if (quill.hasFocus()) quill.scrollSelectionIntoView();
  });
  quill.root.addEventListener('focus', () => {
    tell({ event: 'focus' });
    // The keyboard begins a sentence, or goes on with one, by the text before the caret: it looks anew.
    lookAnew = setTimeout(() => {
      const { index = 0, length = 0 } = quill.getSelection() ?? {};
      if (index === 0 || length > 0) return;
      quill.insertText(index, '\n', 'silent');
      quill.deleteText(index, 1, 'silent');
      quill.setSelection(index, 0, 'silent');
    }, 50);
  });
  quill.root.addEventListener('blur', () => {
    clearTimeout(lookAnew);
    tell({ event: 'blur' });
  });
  quill.root.addEventListener('keydown', ({ key, isComposing }) => {
    clearTimeout(lookAnew);
    if (key === 'Escape' && !isComposing) tell({ event: 'escape' });
  });
  for (const move of ['touchmove', 'wheel'])
    quill.root.addEventListener(move, () => tell({ event: 'scroll' }), { passive: true });
  quill.root.addEventListener('click', (event) => event.target.closest('a') && event.preventDefault());
  tell({ event: 'ready' });
})();

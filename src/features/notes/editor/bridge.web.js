// Runs inside the editor's page. The app outside sends commands and hears of what happens.
(() => {
  const isInApp = Boolean(window.ReactNativeWebView);
  const tell = (message) => {
    const text = JSON.stringify(message);
    if (isInApp) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, '*');
  };

  const { Quill } = window;
  const formats = ['header', 'blockquote', 'list', 'bold', 'underline', 'italic', 'strike', 'indent', 'link'];

  /** Pictures that are pasted or dropped aren't kept in the text: the app stores them as it does others. */
  function takePictures(range, files) {
    quill.setSelection(range, 'silent');
    for (const file of files) {
      const reader = new FileReader();
      reader.onload = () => tell({ event: 'picture', uri: reader.result });
      reader.readAsDataURL(file);
    }
  }

  const quill = new Quill('#editor', {
    formats: [...formats, 'image'],
    modules: {
      toolbar: false,
      // Tab goes on to the buttons, but for lists.
      keyboard: { bindings: { tab: null } },
      uploader: { handler: takePictures },
    },
  });

  const html = () =>
    quill
      .getSemanticHTML()
      .replaceAll('&nbsp;', ' ')
      .replaceAll('  ', ' &nbsp;')
      .replace(/<p><\/p>/g, '<p><br></p>') || '<p><br></p>';
  const linkOf = ({ ops }) => ops.find(({ attributes }) => attributes?.link)?.attributes.link;

  const commands = {
    /** Other people's text comes in like something pasted: nothing in it runs. */
    show(body, placeholder) {
      const selection = quill.getSelection();
      quill.setContents(quill.clipboard.convert({ html: body }), 'silent');
      quill.history.clear();
      if (placeholder) quill.root.dataset.placeholder = placeholder;
      if (selection)
        quill.setSelection(Math.min(selection.index, quill.getLength() - 1), selection.length, 'silent');
      return html();
    },
    html,
    focus: () => quill.focus(),
    blur: () => quill.blur(),
    format: (name, value) => quill.format(name, value, 'user'),
    selection() {
      const selection = quill.getSelection();
      if (!selection) return null;
      const { index, length } = selection;
      return {
        index,
        text: quill.getText(index, length),
        link: length ? linkOf(quill.getContents(index, length)) : undefined,
      };
    },
    insertLink(wanted, replaced, text, link) {
      const index = Math.min(wanted, quill.getLength() - 1);
      // Somebody else may have written there meanwhile.
      if (quill.getText(index, replaced.length) === replaced)
        quill.deleteText(index, replaced.length, 'user');
      quill.insertText(index, text, { link }, 'user');
    },
    insertImage(url) {
      // The phone's picture library may have taken the caret.
      const { index } = quill.getSelection() ?? quill.selection.savedRange;
      quill.insertEmbed(index, 'image', url, 'user');
      quill.insertText(index + 1, '\n\n', 'user');
    },
  };

  const hear = ({ data, source }) => {
    if (!isInApp && source !== window.parent) return;
    const { id, name, inputs } = JSON.parse(data);
    tell({ id, result: commands[name](...inputs) ?? null });
  };
  window.addEventListener('message', hear);
  document.addEventListener('message', hear);

  quill.on('text-change', (_change, _before, source) => {
    if (source === 'user') tell({ event: 'change', html: html() });
  });
  quill.on('editor-change', () => {
    const range = quill.getSelection();
    if (range) tell({ event: 'formats', formats: quill.getFormat(range) });
  });
  quill.on('selection-change', (range) => {
    if (!range) return;
    const { index } = range;
    const link =
      (index > 0 && linkOf(quill.getContents(index - 1, 1))) ||
      linkOf(quill.getContents(index, 1)) ||
      undefined;
    const { top, left } = quill.getBounds(index) ?? { top: 0, left: 0 };
    tell({ event: 'selection', link, top, left });
  });
  quill.root.addEventListener('focus', () => {
    tell({ event: 'focus' });
    // The keyboard begins a sentence, or goes on with one, by the text before the caret: it looks anew.
    setTimeout(() => {
      const { index = 0, length = 0 } = quill.getSelection() ?? {};
      if (index === 0 || length > 0) return;
      quill.insertText(index, '\n', 'silent');
      quill.deleteText(index, 1, 'silent');
      quill.setSelection(index, 0, 'silent');
    }, 50);
  });
  quill.root.addEventListener('blur', () => tell({ event: 'blur' }));
  quill.root.addEventListener('keydown', ({ key, isComposing }) => {
    if (key === 'Escape' && !isComposing) quill.blur();
  });
  quill.root.addEventListener('touchmove', () => tell({ event: 'scroll' }), { passive: true });
  quill.root.addEventListener('click', (event) => event.target.closest('a') && event.preventDefault());
  tell({ event: 'ready' });
})();

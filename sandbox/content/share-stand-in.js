// Takes the place of WeChat, QQ and the phone's own sheet: shows what the friend would receive, with its link.
(() => {
  // Added inside each layer and removed with it, so the page's own styles stay as they were.
  const style = `
    .stand-in { position: fixed; inset: 0; z-index: 100000; display: grid; place-items: end center; background: #0008; }
    .stand-in section { box-sizing: border-box; width: 100%; max-width: 480px; max-height: 92%; overflow: auto;
      padding: 16px; border-radius: 16px 16px 0 0; background: #ededed; color: #111; font: 15px/1.5 system-ui, sans-serif; }
    .stand-in h2 { margin: 0 0 12px; font-size: 15px; font-weight: 400; text-align: center; color: #555; }
    .stand-in a, .stand-in .said { display: block; padding: 12px; border-radius: 8px; background: #fff; color: inherit;
      text-decoration: none; overflow-wrap: anywhere; }
    .stand-in b { display: block; }
    .stand-in small { display: block; margin-top: 6px; color: #576b95; }
    .stand-in .thumb { float: right; width: 48px; height: 48px; object-fit: cover; margin-left: 12px; }
    .stand-in .sent { display: block; max-height: 46vh; margin: 0 auto 12px; border-radius: 8px; }
    .stand-in p { margin: 12px 0; font-size: 13px; color: #555; }
    .stand-in footer { display: flex; gap: 12px; }
    .stand-in button { flex: 1; min-height: 44px; border: 0; border-radius: 8px; background: #fff; font: inherit; color: #111; }
    .stand-in button:last-child { background: #07c160; color: #fff; }`;
  // Sets properties, not attributes, hence className and textContent; texts given as textContent
  // are never read as HTML. Empty children are dropped, which lets callers write `value &&
  // make(...)` for optional parts.
  const make = (name, fields = {}, ...children) => {
    const element = Object.assign(document.createElement(name), fields);
    element.append(...children.filter(Boolean));
    return element;
  };

  // Builds the sheet from what is there: without a link the words stand in a plain box, and the
  // hint about another browser is left out. The result reaches done only when a button is clicked.
  function show(app, { title, text, link, thumb, picture }, done) {
    // Returns the click handler. It may name layer, which is declared further down, because it
    // runs only after show has finished.
    const answer = completed => () => {
      layer.remove();
      done({ completed });
    };
    const words = [
      thumb && make('img', { className: 'thumb', src: thumb, alt: '' }),
      title && make('b', { textContent: title }),
      make('span', { textContent: text }),
      link && make('small', { textContent: link }),
    ];
    const section = make(
      'section',
      { role: 'dialog', ariaLabel: '好友收到的分享' },
      make('h2', { textContent: `好友在${app}里收到` }),
      picture && make('img', { className: 'sent', src: picture, alt: '分享的图片' }),
      link
        ? make('a', { href: link, target: '_blank', rel: 'noopener' }, ...words)
        : make('div', { className: 'said' }, ...words),
      link && make('p', { textContent: '在无痕窗口或另一个浏览器里打开链接，就是另一位玩家。' }),
      make(
        'footer',
        {},
        make('button', { textContent: '取消分享', onclick: answer(false) }),
        make('button', { textContent: '发送', onclick: answer(true) }),
      ),
    );
    const layer = make('div', { className: 'stand-in' }, make('style', { textContent: style }), section);
    document.body.append(layer);
  }

  // The three entries take differently shaped messages and bring them to the one form that show
  // expects.
  window.shareSdk = {
    wechat({ message: { title, description: text, thumb, media } }, done) {
      show('微信', { title, text, thumb, link: media.webpageUrl, picture: media.image }, done);
    },
    qq({ title, description: text, image, url }, done) {
      // With a url the image is the small picture beside the link. Without one the image itself is
      // shared and comes as bare base64, so it needs the data: prefix to be shown.
      const what = url ? { thumb: image, link: url } : { picture: `data:image/png;base64,${image}` };
      show('QQ', { title, text, ...what }, done);
    },
    // No title here; the message is the text and the file is shown as the large picture.
    system: ({ message, file, url }, done) => show('其他应用', { text: message, link: url, picture: file }, done),
  };
})();

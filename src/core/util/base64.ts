// Games and links that carry this text write each half of an emoji as three bytes of its own. So does the encoder;
// the decoder also takes the four bytes that everybody else writes.

export function base64Encode(text: string): string {
  let bytes = '';
  for (const unit of text.replace(/\r\n/g, '\n').split('')) {
    const c = unit.charCodeAt(0);
    if (c < 0x80) bytes += unit;
    else if (c < 0x800) bytes += String.fromCharCode(0xc0 | (c >> 6), 0x80 | (c & 0x3f));
    else bytes += String.fromCharCode(0xe0 | (c >> 12), 0x80 | ((c >> 6) & 0x3f), 0x80 | (c & 0x3f));
  }
  return btoa(bytes);
}

/** Skips what is no Base64 and does without the "=" at the end. */
export function base64Decode(text: string): string {
  const groups = text.replace(/[^A-Za-z0-9+/=]/g, '').match(/.{2,4}/g) ?? [];
  const bytes = groups.map(group => atob(group.replace(/=.*/, ''))).join('');
  let decoded = '';
  for (let i = 0; i < bytes.length;) {
    const first = bytes.charCodeAt(i++);
    const more = first < 0x80 ? 0 : first < 0xe0 ? 1 : first < 0xf0 ? 2 : 3;
    let code = more ? first & (0x3f >> more) : first;
    for (let n = 0; n < more; n++) code = (code << 6) | (bytes.charCodeAt(i++) & 0x3f);
    decoded += code > 0x10ffff ? '\ufffd' : String.fromCodePoint(code);
  }
  return decoded;
}

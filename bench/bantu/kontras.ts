/**
 * Finds the lowest contrast between visible text and its possible backdrops, with the start of
 * that text and its element's class. For each text node the backgrounds are stacked from the root
 * inwards, the text colour is laid over each result, and the two luminances are compared. The
 * helpers sit inside the function because only its own source reaches the page.
 */
export interface TeksPudar {
  kontras: number;
  teks: string;
}

/** The text of the page that stands out least from what lies behind it. Runs in the page. */
export function cariTeksPudar(): TeksPudar {
  type Warna = [r: number, g: number, b: number, a: number];

  /** Every colour of a computed value; gradients have several. */
  function bacaWarna(nilai: string): Warna[] {
    return [...nilai.matchAll(/(rgba?|color)\(([^)]+)\)/g)].map(([, jenis, isi]) => {
      const [r, g, b, a = 1] = (isi.match(/-?[\d.]+(e-?\d+)?/g) ?? []).map(Number);
      // `color()` counts channels from 0 to 1, `rgb()` from 0 to 255: `color(srgb 1 0.5 0)`
      // becomes 255, 127.5, 0. A missing alpha means opaque.
      return jenis === 'color' ? [r * 255, g * 255, b * 255, a] : [r, g, b, a];
    });
  }
  const lapis = ([r, g, b, a]: Warna, di: Warna): Warna => [
    r * a + di[0] * (1 - a),
    g * a + di[1] * (1 - a),
    b * a + di[2] * (1 - a),
    1,
  ];
  function terang([r, g, b]: Warna) {
    const linear = (v: number) => (v <= 10 ? v / 3295 : ((v / 255 + 0.055) / 1.055) ** 2.4);
    return 0.2126 * linear(r) + 0.7152 * linear(g) + 0.0722 * linear(b);
  }
  function kontras(a: Warna, b: Warna) {
    const [x, y] = [terang(a), terang(b)];
    return (Math.max(x, y) + 0.05) / (Math.min(x, y) + 0.05);
  }

  /** What may lie behind an element; null where that is a picture. */
  function latar(elemen: Element): Warna[] | null {
    let hasil: Warna[] = [[255, 255, 255, 1]];
    const rantai: Element[] = [];
    // Outermost first, since each background is painted over those of its ancestors.
    for (let satu: Element | null = elemen; satu; satu = satu.parentElement) rantai.unshift(satu);
    for (const satu of rantai) {
      const { backgroundColor, backgroundImage } = getComputedStyle(satu);
      if (backgroundImage.includes('url(')) return null;
      const [warna] = bacaWarna(backgroundColor);
      if (warna?.[3]) hasil = hasil.map((di) => lapis(warna, di));
      const gradien = bacaWarna(backgroundImage);
      // Each gradient colour is tried over each backdrop so far: two colours, then three in a
      // nested element, make six. The cut at 64 keeps deep nesting from multiplying without end.
      if (gradien.length > 0) hasil = hasil.flatMap((di) => gradien.map((satu) => lapis(satu, di))).slice(0, 64);
    }
    return hasil;
  }

  // 21 is black on white, 1.05 / 0.05, the highest possible, so a page without text to judge
  // returns it with an empty text.
  let terburuk: TeksPudar = { kontras: 21, teks: '' };
  const jalan = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (jalan.nextNode()) {
    const teks = jalan.currentNode.textContent?.trim() ?? '';
    const elemen = jalan.currentNode.parentElement;
    // What cannot be used need not be readable.
    if (!teks || !elemen || elemen.closest('svg, script, style, .sr-only, :disabled, [aria-disabled], [inert]'))
      continue;
    if (!elemen.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
    // Opacity multiplies down the tree. Black text at 0.5 on white is judged as grey 127.5, a
    // contrast of about 4 instead of 21.
    let tembus = 1;
    for (let satu: Element | null = elemen; satu; satu = satu.parentElement) tembus *= +getComputedStyle(satu).opacity;
    const [[r, g, b, a]] = bacaWarna(getComputedStyle(elemen).color);
    for (const di of latar(elemen) ?? []) {
      const nilai = kontras(lapis([r, g, b, a * tembus], di), di);
      if (nilai < terburuk.kontras) terburuk = { kontras: nilai, teks: `${teks.slice(0, 40)} (${elemen.className})` };
    }
  }
  return terburuk;
}

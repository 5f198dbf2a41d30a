// Widgets say what they show as plain records, and `lukis` brings the page to that state. Elements live on from board
// to board, so dots glide, bars grow and a picture is loaded once. A text is always a text node, never markup.

export interface Simpul {
  tag: string;
  /** The first class tells it from its siblings, so those that come and go stand behind it. */
  kelas: string;
  anak: readonly Isi[];
  /** Keeps an element with its row when siblings of one kind change places. */
  kunci?: string;
  /** Inline style: only numbers and checked colours go into it. */
  gaya?: string;
  /** Its transitions go on when it changes places with its siblings, which costs a pass over the page's styles. */
  meluncur?: boolean;
  /** Set when the element is made; they cannot change under one key. */
  atribut?: Readonly<Record<string, string>>;
}

/** `false`, `null` and empty texts draw nothing. */
export type Isi = Simpul | string | false | null | undefined;
type Kelas = string | readonly (string | false)[];

export const el = (tag: string, kelas: Kelas, ...anak: Isi[]): Simpul => ({
  tag,
  kelas: typeof kelas === 'string' ? kelas : kelas.filter(Boolean).join(' '),
  anak,
});

export const kotak = (kelas: Kelas, ...anak: Isi[]): Simpul => el('div', kelas, ...anak);
export const tebal = (...anak: Isi[]): Simpul => el('b', '', ...anak);

const TAG_SVG = new Set(['svg', 'g', 'path', 'polyline', 'circle', 'text']);

interface Terpasang {
  node: Element | Text;
  isi?: Simpul | string;
}

const terpasang = new WeakMap<Element, Map<string, Terpasang>>();

function buatNode(isi: Simpul | string): Element | Text {
  if (typeof isi === 'string') return new Text();
  const { tag, atribut = {} } = isi;
  const node = TAG_SVG.has(tag)
    ? document.createElementNS('http://www.w3.org/2000/svg', tag)
    : document.createElement(tag);
  for (const [nama, nilai] of Object.entries(atribut)) node.setAttribute(nama, nilai);
  // Viewers' pictures expire; a broken one must not show on the broadcast.
  if (tag === 'img') node.addEventListener('error', () => node.setAttribute('hidden', ''));
  return node;
}

function perbarui({ node, isi: lama }: Terpasang, isi: Simpul | string) {
  if (isi === lama) return;
  if (typeof isi === 'string') node.nodeValue = isi;
  else if (node instanceof HTMLElement || node instanceof SVGElement) {
    const { kelas = '', gaya }: Partial<Simpul> = typeof lama === 'object' ? lama : {};
    if (isi.kelas !== kelas) node.setAttribute('class', isi.kelas);
    if (isi.gaya !== gaya) node.style.cssText = isi.gaya ?? '';
    lukis(node, ...isi.anak);
  }
}

/** Two viewers may have one name: equal keys are told apart by their order. */
function beriKunci(daftar: readonly Isi[]): Map<string, Simpul | string> {
  const hasil = new Map<string, Simpul | string>();
  const jumlah = new Map<string, number>();
  for (const isi of daftar) {
    if (!isi) continue;
    const jenis = typeof isi === 'string' ? '' : `${isi.tag}.${isi.kelas.split(' ', 1)[0]} ${isi.kunci ?? ''}`;
    const ke = jumlah.get(jenis) ?? 0;
    jumlah.set(jenis, ke + 1);
    hasil.set(`${ke} ${jenis}`, isi);
  }
  return hasil;
}

/** Makes the browser take note of an element's present style, from which a transition or an animation then starts. */
const catatGaya = (elemen: Element) => getComputedStyle(elemen).opacity;

/** Makes `daftar` the content of an element that nothing else fills. A record that was drawn last time costs nothing. */
export function lukis(wadah: Element, ...daftar: Isi[]): void {
  const baru = beriKunci(daftar);
  const ada = terpasang.get(wadah) ?? new Map<string, Terpasang>();
  terpasang.set(wadah, ada);
  for (const [kunci, { node }] of ada) {
    if (baru.has(kunci)) continue;
    node.remove();
    ada.delete(kunci);
  }

  let berikut = wadah.firstChild;
  let dipindah: Element | undefined;
  const pasangan = [...baru].map(([kunci, isi]) => {
    const anak = ada.get(kunci) ?? { node: buatNode(isi) };
    if (anak.node === berikut) berikut = berikut.nextSibling;
    else {
      wadah.insertBefore(anak.node, berikut);
      if (typeof anak.isi === 'object' && anak.isi.meluncur && anak.node instanceof Element) dipindah = anak.node;
    }
    ada.set(kunci, anak);
    return [anak, isi] as const;
  });
  const isikan = (daftar: typeof pasangan) => {
    for (const [anak, isi] of daftar) {
      perbarui(anak, isi);
      anak.isi = isi;
    }
  };
  // A moved element has lost its style, and would jump to its new place. A new one must have its own by then, or it would
  // glide there from the corner.
  if (dipindah) {
    isikan(pasangan.filter(([anak]) => anak.isi === undefined));
    catatGaya(dipindah);
  }
  isikan(pasangan);
}

const akanDiputar = new Map<Element, string>();

function putarSemua() {
  const semua = [...akanDiputar].filter(([elemen, kelas]) => elemen.classList.contains(kelas));
  akanDiputar.clear();
  for (const [elemen, kelas] of semua) elemen.classList.remove(kelas);
  for (const [elemen] of semua) catatGaya(elemen);
  for (const [elemen, kelas] of semua) elemen.classList.add(kelas);
}

/**
 * Gives an element a class anew, so that the animation that comes with it plays again. That costs a pass over the
 * page's styles, which all gifts between two frames share.
 */
export function putarUlang(elemen: Element, kelas: string): void {
  if (elemen.classList.contains(kelas)) {
    if (akanDiputar.size === 0) requestAnimationFrame(putarSemua);
    akanDiputar.set(elemen, kelas);
  } else elemen.classList.add(kelas);
}

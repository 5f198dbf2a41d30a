import './panel-uji.css';
import './panel-skenario.css';
import { buatElemen, buatTombol } from './elemen';

export interface TombolUji {
  /** A function is asked again after each click and with each status. */
  teks: string | (() => string);
  klik(): unknown;
  kecil?: string;
  /** "maju", "mundur" or "emas" give it a colour. */
  kelas?: string;
  data?: Readonly<Record<string, string>>;
}

export interface KelompokUji {
  judul: string;
  /** Stands between the title and the buttons. */
  sisipan?: HTMLElement;
  tombol: readonly TombolUji[];
}

interface SuaraUji {
  siap(): void;
  coba(kunci: string): unknown;
  musik(on: boolean): void;
}

export interface OpsiPanelSkenario {
  id: string;
  judul: string;
  /** Every click wakes it first. */
  suara: SuaraUji | null;
  kelompok: readonly KelompokUji[];
  status(): string;
  /** Time between two of them. */
  selangMs?: number;
}

const SELANG_STATUS_MS = 500;

export const tombolUji = (teks: TombolUji['teks'], klik: TombolUji['klik']): TombolUji => ({ teks, klik });

/** A button that a test finds by its `data-a`. */
export const tombolBernama = (a: string, teks: TombolUji['teks'], klik: TombolUji['klik']): TombolUji => ({
  teks,
  klik,
  data: { a },
});

/** A list of the game's sounds to try, and the switch of its music. */
export function kelompokSuara(
  suara: SuaraUji | null,
  bunyi: readonly (readonly [kunci: string, grup: string])[],
  ...lain: TombolUji[]
): KelompokUji {
  const opsi = bunyi.map(([kunci, grup]) => new Option(`${kunci} · ${grup}`, kunci));
  const pilihan = buatElemen('select', '', opsi);
  let musik = true;
  function alihMusik() {
    if (!suara) return;
    musik = !musik;
    suara.musik(musik);
  }
  const putar = tombolBernama('putar', '▶ Putar', () => suara?.coba(pilihan.value));
  const saklar = tombolBernama('musik', () => `Musik: ${musik ? 'on' : 'off'}`, alihMusik);
  return { judul: 'Suara', sisipan: pilihan, tombol: [putar, saklar, ...lain] };
}

/** Puts a panel of buttons on the page that play a game's gifts, moments and scenes. */
export function buatPanelSkenario({ id, judul, suara, kelompok, status, selangMs }: OpsiPanelSkenario) {
  const stat = buatElemen('div', 'dev-stat');
  const penyegar: (() => void)[] = [];

  function segarkanTombol() {
    for (const segarkan of penyegar) segarkan();
  }

  function elemenTombol({ teks, klik, kecil, kelas = '', data }: TombolUji): HTMLElement {
    const label = new Text(typeof teks === 'string' ? teks : teks());
    const tombol = buatTombol(kelas, '', () => {
      suara?.siap();
      tombol.blur();
      klik();
      segarkanTombol();
    });
    tombol.append(label, ...(kecil ? [buatElemen('small', '', kecil)] : []));
    Object.assign(tombol.dataset, data);
    if (typeof teks !== 'string') penyegar.push(() => Object.assign(label, { data: teks() }));
    return tombol;
  }

  const isi = kelompok.flatMap(({ judul, sisipan, tombol }) => [
    buatElemen('div', 'dev-judul', judul),
    ...(sisipan ? [sisipan] : []),
    buatElemen('div', 'dev-grid', tombol.map(elemenTombol)),
  ]);
  const lipat = buatTombol('dev-lipat', '–', () => panel.classList.toggle('lipat'));
  lipat.dataset.a = 'lipat';
  const panel = buatElemen('aside', 'dev skenario', [
    buatElemen('div', 'dev-kepala', [buatElemen('b', '', judul), lipat]),
    buatElemen('div', 'dev-isi', [...isi, stat]),
  ]);
  panel.id = id;
  document.body.append(panel);
  setInterval(() => {
    stat.textContent = status();
    segarkanTombol();
  }, selangMs ?? SELANG_STATUS_MS);
  return panel;
}

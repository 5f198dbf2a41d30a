/*
 * Builds the chosen widgets under one root and returns the operations that feed them. Ladder,
 * board, gift and result messages pass through a `baca` function before they are painted or handed
 * to the spotlight and the podium. The last ladder and board stay in the closure, because later
 * calls need them: a spotlight looks up its row's camera flag, and a timer repaints the clocks.
 */
import { aksiMSah, WIDGET } from '../../shared/menara/aksi';
import { buatSlot } from '../bersama/halaman';
import { buatNyalaBaris } from '../bersama/nyala-baris';
import { lukis } from '../bersama/simpul';
import { isiKuasai, isiTop, petunjukKuasai } from './papan';
import { bacaEfek, bacaHasil, bacaPapan, bacaTangga, type Tangga } from './pesan';
import { buatPodium } from './podium';
import { buatSorot } from './sorot';
import { isiAjakan, isiTangga } from './tangga';

const NYALA_MS = 2200;
const DETAK_JAM_MS = 250;

/** Menara's widgets. Every operation takes its message as it came, and cleans it. */
export interface WidgetMenara {
  /** The last ladder that was accepted. */
  readonly tangga: Tangga | null;
  pasangTanggaMn(tangga: unknown): void;
  nyalakanBarisMn(id: unknown): void;
  antreSorotMn(efek: unknown): void;
  kosongkanSorot(): void;
  pasangPapanMn(papan: unknown): void;
  /** A result without rows hides the podium. */
  tampilPodiumMn(hasil: unknown): void;
  sembunyikanPodium(): void;
}

/** `hanya` names the widgets to build, all when it is empty. A widget that stands alone (`satu`) keeps what it shows until something new comes. */
export function buatWidgetMenara(root: HTMLElement, hanya: readonly string[], satu: boolean): WidgetMenara {
  // Filtering `WIDGET` keeps its order whatever the order of `hanya`, and a name that `WIDGET`
  // lacks builds nothing.
  const slot = WIDGET.filter((id) => hanya.length === 0 || hanya.includes(id)).map((id) => [id, buatSlot(id)] as const);
  const W: Partial<Record<string, HTMLElement>> = Object.fromEntries(slot);
  root.classList.add('mo');
  root.classList.toggle('satu', satu);
  root.append(...slot.map(([, elemen]) => elemen));

  const sorot = W.sorot && buatSorot(W.sorot, satu);
  const kartuPodium = W.podium && buatPodium(root, W.podium, satu);
  const nyala = buatNyalaBaris(W.tangga ? [W.tangga] : [], NYALA_MS);
  let tangga: Tangga | null = null;
  let papan = bacaPapan(null);
  let papanTiba = 0;

  // Runs for a new board and for each tick. A board that came 1500 ms ago is drawn with an age of
  // 1.5 s. The hint stands in only for a lone widget with nothing to show.
  function lukisKuasai() {
    if (!W.kuasai) return;
    const isi = isiKuasai(papan, (performance.now() - papanTiba) / 1000);
    lukis(W.kuasai, ...isi, satu && isi.length === 0 && petunjukKuasai(tangga));
  }

  // A ladder that cannot be read changes nothing, so the former one stays on screen and in
  // `tangga`.
  function pasangTanggaMn(masuk: unknown) {
    const baru = bacaTangga(masuk);
    if (!baru) return;
    tangga = baru;
    if (W.tangga) lukis(W.tangga, ...isiTangga(baru));
    if (W.ajakan) lukis(W.ajakan, isiAjakan(baru));
  }

  function pasangPapanMn(masuk: unknown) {
    papan = bacaPapan(masuk);
    // Must be set before `lukisKuasai`, or the new board would be drawn with the old one's age.
    papanTiba = performance.now();
    lukisKuasai();
    if (W.top) lukis(W.top, ...isiTop(papan));
  }

  // The clocks count on between two boards.
  setInterval(() => (papan.kuasai.naik || papan.kuasai.turun) && lukisKuasai(), DETAK_JAM_MS);

  return {
    get tangga() {
      return tangga;
    },
    pasangTanggaMn,
    pasangPapanMn,
    nyalakanBarisMn: (id) => aksiMSah(id) && nyala.nyalakan(id, (baris) => baris.classList.add('nyala')),
    // Before the first ladder, or for a gift without a row in it, the camera flag falls back to
    // false.
    antreSorotMn(masuk) {
      const efek = bacaEfek(masuk);
      const baris = tangga && [...tangga.naik, ...tangga.turun].find(({ id }) => id === efek.km);
      sorot?.antre(efek, baris?.sinema ?? false);
    },
    kosongkanSorot: () => sorot?.kosongkan(),
    tampilPodiumMn: (hasil) => kartuPodium?.tampilkan(bacaHasil(hasil)),
    sembunyikanPodium: () => kartuPodium?.sembunyikan(),
  };
}

import { createRoot } from 'react-dom/client';
import { ambilKeadaan } from '../../inti/toko';
import { cegatTautanLuar } from './jembatan-ponsel';
import { pakaiLayarRahasia } from './ponsel/layar-rahasia';
import { pakaiTata, pantauTata, terimaLayarHost } from './tata-letak';
import { buatJembatanPonselWeb } from './tiruan-ponsel';

// What browser tests of the phone's page look at.

const sebentar = (ms = 30) => new Promise((selesai) => setTimeout(selesai, ms));
const buatAkar = () => createRoot(document.body.appendChild(document.createElement('div')));

export const laporkanLayar = terimaLayarHost;

function Tata({ dilihat }: { dilihat: string[] }) {
  dilihat.push(pakaiTata());
  return null;
}

/** Starts the layout watcher; gives the layouts that a component is drawn with. */
export async function mulaiTata(): Promise<string[]> {
  const dilihat: string[] = [];
  pantauTata({ pada: () => () => {} });
  buatAkar().render(<Tata dilihat={dilihat} />);
  await sebentar();
  return dilihat;
}

function Rahasia({ on, panggil }: { on: boolean; panggil: () => Promise<unknown> }) {
  return pakaiLayarRahasia(on, { panggil }) ? (on ? 'isi rahasia' : 'biasa') : 'memuat';
}

/** What a private screen shows while the phone host answers, and how long after the answer its content came. */
export async function bukaLayarRahasia() {
  const akar = buatAkar();
  const teks = () => document.body.textContent;
  let jawab = () => {};
  const panggil = () => new Promise<void>((selesai) => (jawab = selesai));
  const gambar = (on: boolean) => {
    akar.render(<Rahasia on={on} panggil={panggil} />);
    return sebentar();
  };
  const dilihat = [];
  await gambar(false);
  dilihat.push(teks());
  jawab();
  await gambar(true);
  await sebentar(70);
  dilihat.push(teks());
  jawab();
  const dijawab = performance.now();
  while (teks() === 'memuat') await sebentar(1);
  const jeda = performance.now() - dijawab;
  dilihat.push(teks());
  await gambar(false);
  await gambar(true);
  dilihat.push(teks());
  return { dilihat, jeda };
}

/** Clicks links of several kinds; gives which of them the page itself may follow, and what the streamer is told. */
export async function klikTautan(alamat: [href: string, target: string][]) {
  cegatTautanLuar();
  const diikuti = alamat.map(([href, target]) => {
    const tautan = Object.assign(document.createElement('a'), { target });
    tautan.setAttribute('href', href);
    const isi = tautan.appendChild(document.createElement('b'));
    document.body.append(tautan);
    let boleh = false;
    tautan.addEventListener('click', (kejadian) => {
      boleh = !kejadian.defaultPrevented;
      kejadian.preventDefault();
    });
    isi.click();
    return boleh;
  });
  const jendela = window.open('https://jahat.example/');
  await sebentar();
  return { diikuti, jendela, toast: ambilKeadaan().toasts.length };
}

/** The emulation's answers to commands that a browser can and cannot carry out. */
export async function tanyaTiruan() {
  const ucapan: SpeechSynthesisUtterance[] = [];
  const suara = { speak: (isi: SpeechSynthesisUtterance) => void ucapan.push(isi), cancel() {} };
  Object.defineProperty(window, 'speechSynthesis', { value: suara });
  const dibuka: unknown[] = [];
  const jembatan = buatJembatanPonselWeb({
    buka: (...isi) => {
      dibuka.push(isi);
      return null;
    },
  });
  const tanya = (perintah: string, data?: unknown) =>
    jembatan.panggil(perintah as 'awal', data as { api: string }).catch(({ kode }) => kode);
  const jawaban = {
    awal: (await tanya('awal')).layar,
    ditolak: [
      await tanya('akses', { paksa: false }),
      await tanya('constructor'),
      await tanya('arah', { nilai: 'landscape' }),
      await tanya('bukaLuar', { url: 'https://jahat.example/' }),
      await tanya('kabar', { judul: ' ' }),
      await tanya('bacakan', { teks: '' }),
    ],
    beres: [
      await tanya('arah', { nilai: 'tegak' }),
      await tanya('bukaLuar', { url: 'https://wa.me/1' }),
      await tanya('layarMenyala', { on: true }),
      await tanya('penuh', { on: false }),
      await tanya('rahasia', { on: true }),
    ],
    status: await tanya('status'),
  };
  const antre = [];
  for (let i = 0; i < 9; i++) antre.push(await tanya('bacakan', { teks: 'a'.repeat(300), kecepatan: 9, volume: 0.5 }));
  const { text, rate, pitch, volume, lang } = ucapan[0];
  ucapan[0].onend?.(new SpeechSynthesisEvent('end', { utterance: ucapan[0] }));
  antre.push(await tanya('bacakan', { teks: 'b' }));
  await tanya('bacaBerhenti');
  for (const isi of ucapan)
    isi.onerror?.(new SpeechSynthesisErrorEvent('error', { utterance: isi, error: 'canceled' }));
  antre.push(await tanya('bacakan', { teks: 'c' }));
  return {
    ...jawaban,
    dibuka,
    ucapan: { panjang: text.length, rate, pitch, volume, lang },
    antre: antre.map((isi) => (isi as { antre?: number }).antre ?? isi),
  };
}

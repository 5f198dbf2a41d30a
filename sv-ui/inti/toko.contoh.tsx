/*
 * Mounts tiny components and records what the store hooks make them draw, as values that a test
 * can compare. Each exported function mounts one root, then changes the store or the props and
 * waits for React before it reads its counters or texts. The store is shared by the whole page, so
 * its changes outlast the function that made them.
 */
import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { pakaiDetik, pakaiMasihTerpasang } from '../kit/kait';
import { ambilKeadaan, type HasilMuat, naikkanVersiData, pakaiKeadaan, pakaiMuatData, ubahKeadaan } from './toko';

// Small components whose drawings a browser test counts.

const sebentar = (ms = 30) => new Promise((selesai) => setTimeout(selesai, ms));

/**
 * render() returns before anything is drawn; the wait gives React time to draw and to run effects.
 */
async function tampilkan(isi: ReactNode) {
  const akar = createRoot(document.body.appendChild(document.createElement('div')));
  akar.render(isi);
  await sebentar();
  return akar;
}

function Pilihan({ digambar }: { digambar: () => void }) {
  digambar();
  // The selector builds a new object each time, but pakaiKeadaan keeps the former one while both
  // fields compare equal.
  return pakaiKeadaan(({ overlays, net }) => ({ overlays, net })).overlays;
}

function Semua({ digambar }: { digambar: () => void }) {
  digambar();
  return pakaiKeadaan().viewers;
}

/** How often each component was drawn: at first, and after an update of one field each. */
export async function hitungGambar() {
  const gambar = { pilihan: 0, semua: 0 };
  await tampilkan([
    <Pilihan key="pilihan" digambar={() => gambar.pilihan++} />,
    <Semua key="semua" digambar={() => gambar.semua++} />,
  ]);
  const hasil = [{ ...gambar }];
  // Expected pilihan/semua counts: 1/1 at first, 1/2 after viewers, 2/3 after overlays, 2/4 after
  // net. The last patch lays the same net object into a new record, so only the component without
  // a selector draws.
  for (const ubahan of [{ viewers: 3 }, { overlays: 5 }, { net: ambilKeadaan().net }]) {
    ubahKeadaan(ubahan);
    await sebentar();
    hasil.push({ ...gambar });
  }
  return { hasil, teks: document.body.textContent };
}

interface PropsLayar {
  muat: () => Promise<number>;
  digambar: (hasil: HasilMuat<number>, reload: () => void) => void;
}

function Layar({ muat, digambar }: PropsLayar) {
  const { reload, ...hasil } = pakaiMuatData(muat);
  digambar(hasil, reload);
  return null;
}

/** What a screen shows while its loads succeed, fail and overtake each other. */
export async function muatData() {
  // One answer per load, in order: mount, reload, raised version, reload. The loader is no
  // dependency of the hook, so a mere redraw takes none.
  const jawaban: (() => Promise<number>)[] = [
    async () => 1,
    () => Promise.reject(new Error('x')),
    () => sebentar(80).then(() => 3),
    async () => 4,
  ];
  const dilihat: string[] = [];
  let ulang = () => {};
  const akar = await tampilkan(
    <Layar
      muat={() => jawaban.shift()!()}
      digambar={({ data, error, loading }, reload) => {
        ulang = reload;
        const kini = [data, error && 'galat', loading && 'memuat'].filter(Boolean).join(' ');
        if (dilihat.at(-1) !== kini) dilihat.push(kini);
      }}
    />,
  );
  ulang();
  await sebentar();
  naikkanVersiData();
  // Shorter than the 80 ms answer, so the next reload overtakes it: 4 is shown and the late 3 is
  // dropped. The 120 ms wait below outlasts that 3.
  await sebentar(10);
  ulang();
  await sebentar(120);
  akar.unmount();
  return dilihat;
}

function Jam({ jalan, digambar }: { jalan: boolean; digambar: (terpasang: () => boolean) => void }) {
  pakaiDetik(jalan, 20);
  digambar(pakaiMasihTerpasang());
  return null;
}

export async function detikDanTerpasang() {
  let gambar = 0;
  let terpasang = () => false;
  const digambar = (baru: () => boolean) => {
    terpasang = baru;
    gambar++;
  };
  const akar = await tampilkan(<Jam jalan digambar={digambar} />);
  await sebentar(100);
  const saatJalan = gambar;
  akar.render(<Jam jalan={false} digambar={digambar} />);
  // The draw that stops the clock raises gambar too, so it must be over before the count is taken.
  await sebentar();
  const saatBerhenti = gambar;
  await sebentar(100);
  const hasil = [saatJalan > 3, gambar === saatBerhenti, terpasang()];
  akar.unmount();
  await sebentar();
  return [...hasil, terpasang()];
}

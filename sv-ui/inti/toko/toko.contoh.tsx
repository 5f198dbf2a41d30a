/*
 * Mounts small components in a real page and records how the store hooks, the loading hook and the
 * ticking hook make them draw. Each exported function mounts its own React root, drives it step by
 * step and returns plain values for a test to compare. The components hand what they see to
 * callbacks, so the functions can read it from outside React.
 */
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { pakaiDetik, pakaiMasihTerpasang } from '../../kit/kait';
import { ambilKeadaan, pakaiKeadaan, ubahKeadaan } from './index';
import { type HasilMuat, naikkanVersiData, pakaiMuatData } from './muat-data';

// Small components whose drawings a browser test counts.

/** Lets everything that is due happen. */
const sebentar = (ms = 0) => new Promise((selesai) => setTimeout(selesai, ms));

/**
 * Checks before it waits, so a condition that already holds costs no time. It has no limit of its
 * own: one that never comes true keeps it polling every 5 ms.
 */
async function sampai(benar: () => boolean) {
  while (!benar()) await sebentar(5);
}

/**
 * `flushSync` finishes the first drawing before this returns, so callers can read counters and
 * captured values at once. The root is returned for drawing again or unmounting.
 */
function tampilkan(isi: ReactNode) {
  const akar = createRoot(document.body.appendChild(document.createElement('div')));
  flushSync(() => akar.render(isi));
  return akar;
}

/**
 * The selector builds a new object on each call, so the count stays low only if the hook compares
 * the selected fields and not the object itself.
 */
function Pilihan({ digambar }: { digambar: () => void }) {
  digambar();
  return pakaiKeadaan(({ overlays, net }) => ({ overlays, net })).overlays;
}

function Semua({ digambar }: { digambar: () => void }) {
  digambar();
  return pakaiKeadaan().viewers;
}

/** How often each component was drawn: at first, and after an update of one field each. */
export async function hitungGambar() {
  const gambar = { pilihan: 0, semua: 0 };
  tampilkan([
    <Pilihan key="pilihan" digambar={() => gambar.pilihan++} />,
    <Semua key="semua" digambar={() => gambar.semua++} />,
  ]);
  const hasil = [{ ...gambar }];
  // The last patch puts back the `net` that is already there: it is still an update for `Semua`,
  // but changes nothing that `Pilihan` has selected.
  for (const ubahan of [{ viewers: 3 }, { overlays: 5 }, { net: ambilKeadaan().net }]) {
    ubahKeadaan(ubahan);
    await sebentar();
    hasil.push({ ...gambar });
  }
  return { hasil, teks: document.body.textContent };
}

interface PropsLayar {
  muat: () => Promise<number>;
  digambar: (hasil: HasilMuat<number> & { reload: () => void }) => void;
}

function Layar({ muat, digambar }: PropsLayar) {
  digambar(pakaiMuatData(muat));
  return null;
}

/** What a screen has after each of its loads: one succeeds, one fails, and one is overtaken by the next. */
export async function muatData() {
  const berjalan: { jawab: (isi: number) => void; tolak: (galat: Error) => void }[] = [];
  const muat = () => new Promise<number>((jawab, tolak) => berjalan.push({ jawab, tolak }));
  // Assigned during the first drawing, which `tampilkan` completes before it returns; hence the
  // `!`.
  let layar!: Parameters<PropsLayar['digambar']>[0];
  tampilkan(
    <Layar
      muat={muat}
      digambar={(kini) => {
        layar = kini;
      }}
    />,
  );
  const hasil: unknown[] = [];
  const catat = async (selesaikan: () => void) => {
    selesaikan();
    await sampai(() => !layar.loading);
    // One more turn of the event loop, so that a drawing still due is in before the result is
    // recorded.
    await sebentar();
    hasil.push([layar.data, layar.error !== '']);
  };
  const muatUlang = async (lewat: () => void) => {
    const ke = berjalan.length;
    lewat();
    // Both conditions matter: without a new request there is nothing to settle, and before
    // `loading` shows, `catat` would take the previous result for the new one.
    await sampai(() => berjalan.length > ke && layar.loading);
  };

  await catat(() => berjalan[0]!.jawab(1));
  await muatUlang(layar.reload);
  await catat(() => berjalan[1]!.tolak(new Error('x')));
  await muatUlang(naikkanVersiData);
  // Starts request 3 while request 2 is still open. Request 3 answers 4 first; the late 3 from
  // request 2 must then leave 4 in place.
  await muatUlang(layar.reload);
  await catat(() => berjalan[3]!.jawab(4));
  await catat(() => berjalan[2]!.jawab(3));
  return hasil;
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
  const akar = tampilkan(<Jam jalan digambar={digambar} />);
  // The first drawing and at least three more, which must come from the ticks since nothing else
  // draws it again.
  await sampai(() => gambar > 3);
  flushSync(() => akar.render(<Jam jalan={false} digambar={digambar} />));
  // Read after the drawing that the changed prop itself causes. The 100 ms that follow would hold
  // about five ticks of 20 ms.
  const saatBerhenti = gambar;
  await sebentar(100);
  const hasil = [gambar === saatBerhenti, terpasang()];
  flushSync(() => akar.unmount());
  // The same function is asked before and after unmounting, so its answer must be live and not
  // fixed at the time of drawing.
  return [...hasil, terpasang()];
}

/*
 * Lets the streamer reconnect to TikTok at once or cancel the planned automatic end. Both buttons
 * run their request through `pakaiPermintaan`, which turns result or error into one text for
 * `onPesan`. Reconnecting is also held back by a lock at module level, so closing and reopening
 * the drawer does not lift it.
 */
import { useState } from 'react';
import { GalatApi } from '../../inti/api';
import { kiniMaju } from '../../inti/dasar/jam';
import { pakaiDetik, pakaiMasihTerpasang } from '../../kit/kait';
import { batalkanAkhirOtomatis, type JawabanSambungTiktok, sambungUlangTiktok } from '../../sambungan/live/sesi';
import { TEKS_HP } from '../../teks/teks-hp';
import { pesanGalatHp } from '../host/live-ponsel';

const JEDA_SAMBUNG_ULANG_MS = 10_000;

/** Until when the button waits; it outlives the drawer. */
let sambungUlangTerkunciSampai = 0;

/** A block only ever grows. */
function kunci(ms: number): void {
  // With 10 s locked, a service that asks for 30 s extends the block, while one that asks for 0
  // leaves it as it is.
  sambungUlangTerkunciSampai = Math.max(sambungUlangTerkunciSampai, kiniMaju() + ms);
}

/**
 * A start outweighs any `alasan`, and unknown reasons get the general text. Seconds are rounded
 * and never negative: 29.6 becomes 30.
 */
export function teksHasilSambungUlang({ dimulai, alasan, cobaLagiDetik = 0 }: JawabanSambungTiktok): string {
  if (dimulai) return TEKS_HP.sambungMulai;
  switch (alasan) {
    case 'batas_laju':
      return TEKS_HP.sambungDibatasi(Math.max(0, Math.round(cobaLagiDetik)));
    case 'sudah_tersambung':
      return TEKS_HP.sambungSudah;
    case 'sedang_menyambung':
      return TEKS_HP.sambungSedang;
    case 'dimatikan':
      return TEKS_HP.sambungMati;
    default:
      return TEKS_HP.sambungCobaLagi;
  }
}

interface PropsTombol {
  onPesan: (teks: string) => void;
}

/** Runs one request at a time and tells how it went. */
function pakaiPermintaan(minta: () => Promise<string>, onPesan: PropsTombol['onPesan']) {
  const [sibuk, aturSibuk] = useState(false);
  const terpasang = pakaiMasihTerpasang();
  const jalankan = async () => {
    aturSibuk(true);
    // Told even if the button is gone by now; only the button's own state needs the check below.
    onPesan(await minta().catch(pesanGalatHp));
    if (terpasang()) aturSibuk(false);
  };
  return { sibuk, jalankan };
}

async function sambungkan(): Promise<string> {
  // Locks before the request leaves, since a button mounted anew would know nothing of the running
  // one through `sibuk`.
  kunci(JEDA_SAMBUNG_ULANG_MS);
  try {
    const jawaban = await sambungUlangTiktok();
    kunci((Number(jawaban.cobaLagiDetik) || 0) * 1000);
    return teksHasilSambungUlang(jawaban);
  } catch (galat) {
    if (galat instanceof GalatApi) kunci((Number(galat.extra.detik) || 0) * 1000);
    // Passed on so that `pakaiPermintaan` can word it; here only the waiting time is taken from
    // it.
    throw galat;
  }
}

export function TombolSambungUlang({ onPesan }: PropsTombol) {
  const { sibuk, jalankan } = pakaiPermintaan(sambungkan, onPesan);
  // Rounded up, so the button never shows 0 while still locked: 1 ms left counts as 1.
  const sisa = Math.max(0, Math.ceil((sambungUlangTerkunciSampai - kiniMaju()) / 1000));
  // The lock is no React state, so the countdown needs this tick to be redrawn.
  pakaiDetik(sisa > 0, 500);
  return (
    <button type="button" className="btn kecil" disabled={sibuk || sisa > 0} aria-busy={sibuk} onClick={jalankan}>
      Sambungkan sekarang{sisa > 0 && ` (${sisa})`}
    </button>
  );
}

async function tetapLanjut(): Promise<string> {
  await batalkanAkhirOtomatis();
  return TEKS_HP.tetapLanjutOk;
}

/** Keeps the live going although the broadcast seems to have ended. */
export function TombolTetapLanjut({ onPesan }: PropsTombol) {
  const { sibuk, jalankan } = pakaiPermintaan(tetapLanjut, onPesan);
  return (
    <button type="button" className="btn kecil" disabled={sibuk} aria-busy={sibuk} onClick={jalankan}>
      Tetap lanjut
    </button>
  );
}

/*
 * Checks the phone host's greeting field by field and writes it into the shared `infoHp`, so that
 * every holder of that object sees the new values.
 */
import { adalahRekam, keRekam, saringInt } from '../../../../sv-game/shared/bersih/saring';
import { adaJembatanHp, type InfoHp, infoHp } from '../../../host/info-hp';

/**
 * Anything but a string keeps the old value; without `batas` the text is not cut.
 */
const teks = (nilai: unknown, lama: string, batas?: number): string =>
  typeof nilai === 'string' ? nilai.slice(0, batas) : lama;

/** Takes over what the phone host says about itself when the app greets it. */
export function terimaInfoHp(masuk: unknown): InfoHp {
  if (!adalahRekam(masuk)) return infoHp;
  const { android, gambarHilang, perintah } = masuk;
  const hilang = keRekam(gambarHilang);
  // Versions, model and brand keep their old value when the new one is unusable. The flags,
  // `tampilan`, `layar`, `gambarHilang` and `perintah` fall back to false, null or empty defaults
  // instead.
  return Object.assign(infoHp, {
    versi: teks(masuk.versi, infoHp.versi),
    versiNama: teks(masuk.versiNama, infoHp.versiNama),
    versionCode: saringInt(masuk.versionCode, 0, Number.MAX_SAFE_INTEGER, infoHp.versionCode),
    uji: masuk.uji === true,
    model: teks(masuk.model, infoHp.model, 48),
    merek: teks(masuk.merek, infoHp.merek, 32),
    android: android === undefined || android === null ? infoHp.android : String(android).slice(0, 12),
    peramban: !adaJembatanHp || masuk.peramban === true,
    perluApkBaru: masuk.perluApkBaru === true,
    tampilan: adalahRekam(masuk.tampilan) ? masuk.tampilan : null,
    layar: adalahRekam(masuk.layar) ? masuk.layar : null,
    gambarHilang: { jumlah: saringInt(hilang.jumlah, 0, 99, 0), game: teks(hilang.game, '', 32) },
    perintah: Array.isArray(perintah)
      ? perintah.filter((isi): isi is string => typeof isi === 'string').slice(0, 64)
      : null,
  } satisfies InfoHp);
}

import { ambilHost } from '../../host/desktop';
import { ambilKeadaan } from '../../inti/toko';
import { catatanTerakhir, dokTermuat, terbitkanIzinTunda, tungguAntreanIzin } from './hasil';
import { cekSetuju, setujuiCatatan } from './himpunan';
import { statusIzinTerakhir, tandaiDilaporkan } from './host';
import { barisPermintaanIzin, type CatatanIzin } from './sidik';

// Asking the streamer, through the host's own prompt.

const ditanyakan = new Set<string>();
let permintaan: Promise<boolean> | null = null;

/** Asks for the actions that are not approved yet; true when all of them are now. */
export async function mintaSetujuAksi(catatan: readonly CatatanIzin[], otomatis = false): Promise<boolean> {
  const izin = ambilHost('izin');
  if (!izin) return false;
  while (permintaan) await permintaan;
  const belum = catatan.filter((isi) => !cekSetuju(isi));
  if (!belum.length) return true;
  for (const { sidik } of belum) ditanyakan.add(sidik);
  const [sidik, mentah] = [belum.map((isi) => isi.sidik), belum.map((isi) => isi.mentah)];
  permintaan = izin.setujuiAksi(sidik, mentah, barisPermintaanIzin(belum), otomatis).then(
    ({ ok }) => ok === true,
    () => false,
  );
  const boleh = await permintaan;
  permintaan = null;
  if (boleh) {
    belum.forEach(setujuiCatatan);
    belum.forEach(tandaiDilaporkan);
  }
  terbitkanIzinTunda();
  return boleh;
}

const JEDA_OTOMATIS_MS = 700;
let timer: ReturnType<typeof setTimeout> | undefined;

async function tanyaYangBaru(): Promise<void> {
  const keadaan = ambilKeadaan();
  if (keadaan.live.on || statusIzinTerakhir()?.migrasi === false || !dokTermuat(keadaan)) return;
  await tungguAntreanIzin();
  const belum = catatanTerakhir().filter((isi) => isi.on && !cekSetuju(isi));
  if (belum.some(({ sidik }) => !ditanyakan.has(sidik))) await mintaSetujuAksi(belum, true);
}

/** Asks by itself for enabled actions that have changed, but never during a live. */
export function tanyaIzinOtomatis(): void {
  clearTimeout(timer);
  timer = setTimeout(tanyaYangBaru, JEDA_OTOMATIS_MS);
}

const BATAS_LIVE_MS = 15_000;

/** During a live no run waits longer than this for an answer; silence means no. */
export function batasTungguIzin(jawaban: Promise<boolean>): Promise<boolean> {
  if (!ambilKeadaan().live.on) return jawaban;
  return new Promise((selesai) => {
    const timer = setTimeout(() => selesai(false), BATAS_LIVE_MS);
    jawaban.then(selesai).finally(() => clearTimeout(timer));
  });
}

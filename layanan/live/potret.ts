import { fork } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { buatPelacakGift, type IsiPelacakGift } from '../../sv-game/shared/live/pelacak-gift';
import { aman } from '../aman';
import { bacaCatatan } from '../catatan';
import { buatKeadaanLive, type IsiKeadaan, keadaanAwal, type Langkah } from './keadaan';
import type { Live } from './sesi';

/** What a live's log has led to by one of its bytes. With it a killed service reads only what came after. */
interface Potret {
  dibaca: number;
  jam: number;
  keadaan: IsiKeadaan;
  pelacak: IsiPelacakGift;
}

/** The log's growth between two snapshots, which is read in about a second. */
const POTRET_TIAP = 32 * 1024 * 1024;
/** A disk with room for a line may have none for a snapshot, and each attempt holds a large live up. */
const ULANG_MS = 60_000;
/** Steps of a log after which what is too old is forgotten, as a running live does by its clock. */
const PANGKAS_TIAP = 10_000;
/** For five minutes a page may hand on events that the live has had from elsewhere, however many came in between. */
const DEDUP_MS = 360_000;

const berkasPotret = (catatan: string) => `${catatan}.potret`;
/** Each process writes a file of its own, and only the service puts one in place. */
const sementara = (catatan: string, proses = process.pid) => `${berkasPotret(catatan)}.${proses}`;
const medan = (keadaan: IsiKeadaan) => Object.keys(keadaan).join();

/** Without one that fits the log and this version of the service, the log tells everything by itself. */
function bacaPotret(catatan: string): Potret | undefined {
  try {
    const potret: Potret = deserialize(readFileSync(berkasPotret(catatan)));
    const cocok = medan(potret.keadaan) === medan(keadaanAwal()) && potret.dibaca <= statSync(catatan).size;
    return cocok ? potret : undefined;
  } catch {
    return undefined;
  }
}

/** The live as its snapshot has it. `terapkan` takes the steps that stand in the log from `dibaca` on. */
export function pulihkan(catatan: string) {
  const potret = bacaPotret(catatan);
  const keadaan = buatKeadaanLive(potret?.keadaan);
  const pelacak = buatPelacakGift({ dedupMs: DEDUP_MS }, potret?.pelacak);
  let jam = potret?.jam ?? 0;
  let banyak = 0;

  function terapkan(langkah: Langkah) {
    keadaan.terapkan(langkah);
    if ('at' in langkah) jam = Math.max(jam, langkah.at);
    // The streaks go on where they were, so that no gift of them counts again.
    if (langkah.b !== 'ev' && langkah.b !== 'tutup') return;
    pelacak[langkah.e.t === 'gift' ? 'gift' : 'baru'](langkah.e, langkah.at);
    if (++banyak % PANGKAS_TIAP > 0) return;
    keadaan.pangkas(langkah.at);
    pelacak.pangkas(langkah.at);
  }

  return { keadaan, pelacak, dibaca: potret?.dibaca ?? 0, terapkan, jam: () => jam };
}

function tulisPotret(
  catatan: string,
  dibaca: number,
  { jam, keadaan, pelacak }: Pick<Live, 'jam' | 'keadaan' | 'pelacak'>,
) {
  const potret: Potret = { dibaca, jam: jam(), keadaan: keadaan.isi, pelacak: pelacak.isi };
  try {
    writeFileSync(sementara(catatan), serialize(potret), { mode: 0o600, flush: true });
  } catch (galat) {
    rmSync(sementara(catatan), { force: true });
    throw galat;
  }
}

function pasangPotret(live: Live, panjang: number, proses?: number) {
  renameSync(sementara(live.berkas, proses), berkasPotret(live.berkas));
  live.terpasang = panjang;
}

/** Writes what a live's log tells up to a byte, for the service to put in place. */
export function siapkanPotret(catatan: string, sampai: number) {
  const live = pulihkan(catatan);
  bacaCatatan(catatan, live.terapkan, live.dibaca, sampai);
  tulisPotret(catatan, sampai, live);
}

/** A snapshot of a large live takes seconds, in which its gifts must not wait: another process makes it. */
async function mulaiPekerja(live: Live) {
  const { berkas, catatan } = live;
  const { panjang } = catatan;
  // After a power cut it must not know more than the log.
  await catatan.amankan();
  const pekerja = fork(join(import.meta.dirname, 'pekerja-potret.ts'), [berkas, String(panjang)]);
  const selesai = aman((kode: number | null) => {
    // The live may have ended meanwhile, or have a newer one, which may know what the log lacks.
    if (kode === 0 && panjang > live.terpasang && existsSync(berkas)) pasangPotret(live, panjang, pekerja.pid);
    else rmSync(sementara(berkas, pekerja.pid), { force: true });
  });
  pekerja.on('error', console.error).on('exit', selesai).unref();
  pekerja.channel?.unref();
}

export function rawatPotret(live: Live) {
  if (live.tertulis === 'bolong' && live.jam() >= live.potretLagi) {
    live.potretLagi = live.jam() + ULANG_MS;
    // Only the live itself still knows what the log lacks.
    tulisPotret(live.berkas, live.catatan.panjang, live);
    pasangPotret(live, live.catatan.panjang);
    live.tertulis = 'utuh';
  }
  if (live.tertulis !== 'utuh' || live.catatan.panjang - live.dipotret < POTRET_TIAP) return;
  live.dipotret = live.catatan.panjang;
  mulaiPekerja(live).catch(console.error);
}

/** Removes all that was kept of a live while it ran. */
export function hapusCatatanLive(catatan: string) {
  const folder = dirname(catatan);
  for (const nama of readdirSync(folder))
    if (nama.startsWith(basename(catatan))) rmSync(join(folder, nama), { force: true });
}

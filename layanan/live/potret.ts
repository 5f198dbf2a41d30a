import { readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { deserialize, serialize } from 'node:v8';
import type { IsiPelacakGift } from '../../sv-game/shared/live/pelacak-gift';
import { type IsiKeadaan, keadaanAwal } from './keadaan';
import type { Live } from './sesi';

/** What a live's log has led to by one of its bytes. With it a killed service reads only what came after. */
interface Potret {
  panjang: number;
  jam: number;
  keadaan: IsiKeadaan;
  pelacak: IsiPelacakGift;
}

/** The log's growth between two snapshots, which is read in about a second. */
const POTRET_TIAP = 32 * 1024 * 1024;

const berkasPotret = (catatan: string) => `${catatan}.potret`;
const sementara = (catatan: string) => `${berkasPotret(catatan)}.baru`;

const medan = (keadaan: IsiKeadaan) => Object.keys(keadaan).join();

/** Without one that fits the log and this version of the service, the log tells everything by itself. */
export function bacaPotret(catatan: string): Potret | undefined {
  try {
    const potret: Potret = deserialize(readFileSync(berkasPotret(catatan)));
    const cocok = medan(potret.keadaan) === medan(keadaanAwal()) && potret.panjang <= statSync(catatan).size;
    return cocok ? potret : undefined;
  } catch {
    return undefined;
  }
}

/** Writes a live's snapshot while the live goes on. */
export async function simpanPotret({ berkas, catatan, jam, keadaan, pelacak }: Live) {
  const isi: Potret = { panjang: catatan.panjang, jam: jam(), keadaan: keadaan.isi, pelacak: pelacak.isi };
  const bita = serialize(isi);
  // After a power cut it must not know more than the log.
  await catatan.amankan();
  try {
    await writeFile(sementara(berkas), bita, { mode: 0o600, flush: true });
    // The live may have ended meanwhile, and its files are gone.
    if (statSync(berkas, { throwIfNoEntry: false })) renameSync(sementara(berkas), berkasPotret(berkas));
  } finally {
    rmSync(sementara(berkas), { force: true });
  }
}

export function rawatPotret(live: Live) {
  if (live.catatan.panjang - live.dipotret < POTRET_TIAP) return;
  live.dipotret = live.catatan.panjang;
  simpanPotret(live).catch(console.error);
}

/** Removes all that was kept of a live while it ran. */
export function hapusCatatanLive(catatan: string) {
  for (const berkas of [catatan, berkasPotret(catatan), sementara(catatan)]) rmSync(berkas, { force: true });
}

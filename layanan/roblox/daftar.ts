import { ambilMilik } from '../../sv-game/shared/bersih/saring';
import { ambilModulRoblox, type IdGameRoblox, modulJelajah, modulSultanbola } from '../../sv-game/shared/roblox';
import type { PapanLombaRoblox, PapanOverlay } from '../../sv-game/shared/roblox/pesan';
import { caraMenara } from './aturan-menara';
import { caraGerobak, caraJelajah, caraLari, caraSultanbola } from './aturan-umum';
import type { CaraRoblox } from './tipe';

interface GameRoblox {
  cara(dokumen: unknown): CaraRoblox;
  /** The board of a live whose game is not linked. It must wipe out all of the overlay's demo. */
  papanKosong(): PapanOverlay;
}

const tanpaFoto = () => '';
const lombaKosong = (): PapanLombaRoblox => ({
  fase: 'kumpul',
  urut: [],
  waktu: 0,
  panjang: 0,
  lobi: 0,
  peserta: 0,
  ronde: 0,
});

export const DAFTAR_ROBLOX: Readonly<Record<IdGameRoblox, GameRoblox>> = {
  lari: { cara: caraLari, papanKosong: lombaKosong },
  jelajah: {
    cara: caraJelajah,
    papanKosong: () => ({ ...lombaKosong(), ...modulJelajah.bersihPapan({}, tanpaFoto), tap: [] }),
  },
  sultanbola: {
    cara: caraSultanbola,
    papanKosong: () => ({ fase: 'main', ronde: 1, ...modulSultanbola.bersihPapan({}, tanpaFoto) }),
  },
  menara: {
    cara: caraMenara,
    papanKosong: () => ({ kuasai: { naik: null, turun: null }, adu: '', jeda: false, top: { naik: [], turun: [] } }),
  },
  gerobak: { cara: caraGerobak, papanKosong: lombaKosong },
};

/** What the service knows of every game, for one that is played in Roblox. */
export function infoGameRoblox(game: string) {
  const modul = ambilModulRoblox(game);
  if (!modul) return undefined;
  return {
    nama: modul.NAMA,
    bersihkan: (masuk: unknown): unknown => modul.clean(masuk),
    bawaan: (): unknown => modul.clean(),
    aksi: (kind: string) => ambilMilik<{ label: string }>(modul.AKSI, kind),
  };
}

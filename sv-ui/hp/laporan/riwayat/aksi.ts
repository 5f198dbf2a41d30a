import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import { bacaKindDuaKubu, NAMA_TINGKAT_DUAKUBU } from '../../../../sv-game/shared/dua-kubu';
import { AKSI_M } from '../../../../sv-game/shared/tangga/melayang';
import { JURUS_WILAYAH, KENDARAAN_TINGKAT } from '../../../../sv-game/shared/tanjakan/kendaraan';
import { ambilDefinisiGame } from '../../../inti/model-game/definisi';
import { infoAksiBaris } from '../../../inti/model-game/info-aksi';
import { namaTimGame } from '../../../kit/gambar-game';
import { type AksiLaporan, aksiLuarKatalog } from '../../roblox/aksi-laporan';

// A game's definition knows only the actions of its gift rules; its other modes have catalogues of their own.

function aksiDuaKubu(game: string, kind: string): AksiLaporan | null {
  const semua = ambilMilik(NAMA_TINGKAT_DUAKUBU, game);
  const aksi = bacaKindDuaKubu(kind);
  if (!semua || !aksi) return null;
  const { jenis, tim, tingkat } = aksi;
  const { nama, gambar } = jenis === 'like' ? { nama: 'Like', gambar: 'like' } : semua[tingkat - 1];
  // Both camps have the same actions, and a follow or a share runs a gift's.
  const cara = jenis === 'follow' || jenis === 'share' ? ` (${jenis})` : '';
  return {
    nama: `${nama} · ${namaTimGame(game).pendek[tim]}${cara}`,
    gambar: `./sv-games/${game}-aksi/${gambar}.webp`,
  };
}

function aksiMelayang(kind: string): AksiLaporan | null {
  const aksi = ambilMilik(AKSI_M, kind);
  if (!aksi || aksi.khusus) return null;
  return { nama: aksi.label, gambar: `./sv-games/tangga-aksi/${aksi.lama ?? aksi.id}.webp` };
}

function aksiKendaraan(kind: string): AksiLaporan | null {
  const jurus = ambilMilik(JURUS_WILAYAH, kind);
  if (jurus) return { nama: jurus.label, gambar: `./sv-games/tanjakan-2d/aksi/${jurus.ikon}.webp` };
  const aksi = ambilMilik(KENDARAAN_TINGKAT, kind);
  return aksi ? { nama: aksi.label, gambar: `./sv-games/tanjakan-poles/${aksi.ikon}.webp` } : null;
}

function aksiMode(game: string, kind: string): AksiLaporan | null {
  if (game === 'tangga') return aksiMelayang(kind);
  return game === 'tanjakan' ? aksiKendaraan(kind) : aksiDuaKubu(game, kind);
}

/** Where both teams have an action of one name, as with likes, the team tells them apart. */
function aksiDefinisi(game: string, kind: string): AksiLaporan {
  const info = infoAksiBaris(game, { aksi: { kind } });
  const def = ambilDefinisiGame(game);
  const senama = Object.values(def?.AKSI ?? {}).filter(({ label }) => label === info.nama);
  if (!def || senama.length < 2) return info;
  return { ...info, nama: `${info.nama} · ${namaTimGame(game).pendek[def.timBaris({ aksi: { kind } })]}` };
}

/** Name and picture of an action that a live's summary counts, whichever mode of the game was played. */
export const aksiLaporan = (game: string, kind: string): AksiLaporan =>
  aksiLuarKatalog(game, kind) ?? aksiMode(game, kind) ?? aksiDefinisi(game, kind);

import { tanpaTandaUji } from '../../sv-game/shared/aturan/penonton';
import { potongAwal } from '../../sv-game/shared/bersih/saring';

/** What the narrowest card of a game shows of a name; a mark beyond it would tell nobody apart. */
const HURUF_KARTU = 9;
/** Games cut names there. */
const HURUF_MAKS = 40;

export const sebutanAwal = () => ({
  /** Each viewer's name. */
  milik: new Map<string, string>(),
  /** Whose a name is, as `kunci` writes it. */
  pemilik: new Map<string, string>(),
});

/** Names that look alike on the broadcast, or that a game takes for one. */
const kunci = (nama: string) =>
  nama
    .replace(/\p{Cf}/gu, '')
    .slice(0, HURUF_MAKS)
    .trim()
    .toLowerCase();

function bertanda(nama: string, ke: number) {
  const tanda = ` ${ke}`;
  const muat = HURUF_KARTU - tanda.length;
  return (nama.length > muat ? `${potongAwal(nama, muat - 1).trimEnd()}…` : nama) + tanda;
}

/**
 * The names by which a live's viewers are known to its game. The game tells them apart by nothing else, so each has one
 * that no other has, and keeps it when he renames himself.
 */
export function buatSebutan({ milik, pemilik }: ReturnType<typeof sebutanAwal>) {
  return {
    ambil: (id: string) => milik.get(id),
    catat(id: string, nama: string) {
      milik.set(id, nama);
      pemilik.set(kunci(nama), id);
    },
    /** The name itself while nobody has it, else with a number. */
    buat(asli: string) {
      const nama = tanpaTandaUji(asli);
      let hasil = nama;
      for (let ke = 2; pemilik.has(kunci(hasil)); ke++) hasil = bertanda(nama, ke);
      return hasil;
    },
    /** Who stands behind a name that the game reports. */
    cari: (nama: unknown) => pemilik.get(kunci(String(nama))),
  };
}

/** Streamers reward viewers by the lists after a live: those of one name stand there with their handles. */
export function buatNamaLaporan(semua: Iterable<{ nama: string }>) {
  const senama = new Map<string, number>();
  for (const { nama } of semua) senama.set(nama, (senama.get(nama) ?? 0) + 1);
  return ({ nama, handle }: { nama: string; handle: string }) =>
    handle && Number(senama.get(nama)) > 1 ? `${nama} (@${handle})` : nama;
}

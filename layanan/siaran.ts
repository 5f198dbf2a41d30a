import type { PesanKontrol } from '../sv-game/shared/live/pesan';
import type { PesanLive } from './live/keadaan';

/** An open connection of a page. */
export interface Ujung<Pesan> {
  kirim(pesan: Pesan): void;
  /** A message for many is written once. */
  kirimTeks(teks: string): void;
  tutup(kode: number, alasan?: string): void;
}

export interface UjungKontrol extends Ujung<PesanKontrol> {
  akun: string;
  /** The sign-in that opened it. */
  masuk: string;
  /** Where its device reaches the service. */
  asal: string;
  /** The page that opened it. */
  halaman: string;
  /** It runs on a phone. */
  hp: boolean;
  /** When it last said something. */
  terdengar: number;
}

export interface UjungGame extends Ujung<PesanLive> {
  akun: string;
  game: string;
  peran: 'game' | 'hud';
  /** The live session of its ticket, "" for a window token. */
  sesi: string;
  /** The sign-in that got that ticket, "" for a window token. */
  masuk: string;
  /** When its window was opened, also when it has loaded anew since. */
  sejak: number;
  /** Tells a duplicated window from the first: both were opened at the same time. */
  halaman: string;
}

/** Who is connected, and the way to tell them. */
export function buatSiaran() {
  const kontrol = new Map<string, Set<UjungKontrol>>();
  const game = new Set<UjungGame>();

  const sambungan = (akun: string) => kontrol.get(akun) ?? new Set<UjungKontrol>();

  function kirimKontrol(akun: string, pesan: PesanKontrol) {
    const tujuan = sambungan(akun);
    if (tujuan.size === 0) return;
    const teks = JSON.stringify(pesan);
    for (const ujung of tujuan) ujung.kirimTeks(teks);
  }

  const jendela = (akun: string, id?: string, peran: UjungGame['peran'] = 'game') =>
    [...game].filter((ujung) => ujung.akun === akun && ujung.peran === peran && (!id || ujung.game === id));

  function kirimGame(akun: string, id: string, pesan: readonly PesanLive[], peran: UjungGame['peran'] = 'game') {
    if (pesan.length === 0) return;
    const tujuan = jendela(akun, id, peran);
    if (tujuan.length === 0) return;
    for (const teks of pesan.map((satu) => JSON.stringify(satu))) for (const ujung of tujuan) ujung.kirimTeks(teks);
  }

  /** Tells the control app which game windows are connected. */
  function pesanJendela(akun: string, dunia: string | null): PesanKontrol {
    const hitung: Record<string, number> = {};
    for (const { game: id } of jendela(akun)) hitung[id] = (hitung[id] ?? 0) + 1;
    return { t: 'jendela_game', count: jendela(akun).length, game: hitung, dunia };
  }

  return {
    /** An account's control apps. */
    kontrol: (akun: string) => [...sambungan(akun)],
    kirimKontrol,
    kirimGame,
    jendela,
    /** The windows of a game, of all accounts. */
    jendelaGame: (id: string) => [...game].filter((ujung) => ujung.game === id && ujung.peran === 'game'),
    pesanJendela,
    masukKontrol(ujung: UjungKontrol) {
      // A page that has connected anew is not on its old connection any more, whose end may take a minute to show.
      for (const lama of sambungan(ujung.akun)) {
        if (!ujung.halaman || lama.halaman !== ujung.halaman) continue;
        sambungan(ujung.akun).delete(lama);
        lama.tutup(4000, 'tersambung lagi');
      }
      kontrol.set(ujung.akun, sambungan(ujung.akun).add(ujung));
    },
    keluarKontrol: (ujung: UjungKontrol) => sambungan(ujung.akun).delete(ujung),
    /** Closes the control sockets of a sign-in that has ended. */
    tutupMasuk(akun: string, masuk: string) {
      for (const ujung of sambungan(akun)) if (ujung.masuk === masuk) ujung.tutup(4001, 'sudah keluar');
    },
    masukGame: (ujung: UjungGame) => game.add(ujung),
    keluarGame: (ujung: UjungGame) => game.delete(ujung),
    /** Every open connection, for tests of a lost one and for the end of the service. */
    semua: () => [...[...kontrol.values()].flatMap((set) => [...set]), ...game],
  };
}

export type Siaran = ReturnType<typeof buatSiaran>;

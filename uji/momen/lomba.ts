/*
 * Adapts the races to the rows, once for the classic mode and once for two camps. Both build the
 * race with a canvas that cannot draw, feed it actions, step it and read names from its card
 * lists. The classic row sends gifts straight to the race, while the two-camp row goes through the
 * operations that `sambungDuaKubu` ties to it. Totals by name come from the teams' books, joined
 * by `gabungBuku`.
 */
import type { GameDuaKubu } from '../../sv-game/lomba/dua-kubu/halaman/game';
import { sambungDuaKubu } from '../../sv-game/lomba/dua-kubu/halaman/sambung';
import type { GameLomba } from '../../sv-game/lomba/mesin/halaman/game';
import type { OpsiGameLomba } from '../../sv-game/lomba/mesin/halaman/tipe';
import { kartuBerketerangan, tertutup } from '../../sv-game/lomba/mesin/kartu/gerak';
import { buatGudangLomba, denganKartu, potretLomba } from '../../sv-game/lomba/mesin/potret';
import { buatBusGift } from '../../sv-game/runtime/bus-gift';
import type { InfoHalaman } from '../../sv-game/runtime/halaman';
import { keRekam } from '../../sv-game/shared/bersih/saring';
import { keAksiLama } from '../../sv-game/shared/dua-kubu';
import { DAFTAR_TIM } from '../../sv-game/shared/tim';
import type { BarisMomen, Sebutan } from './permainan';

// The races' game objects without a canvas: they step as on their pages, and only draw nothing.

const tanpaKanvas = () => ({ getContext: () => ({}) }) as unknown as HTMLCanvasElement;

interface IsiKartu {
  nama: string;
  n: number;
  /** Metres of all of them. */
  meter: number;
}
const sebut = (tempat: string, kartu: IsiKartu): Sebutan => ({
  tempat,
  kartu,
  nama: kartu.nama,
  n: kartu.n,
  nilai: kartu.meter,
});

/**
 * Joins the teams' books into one by name: {a: {koin: 5}} and {b: {koin: 7}} become {a: 5, b: 7}.
 * A name is expected in one team only, since a later entry replaces an earlier one.
 */
const gabungBuku = <T>(buku: Record<string, Readonly<Record<string, T>>>, nilai: (satu: T) => number) =>
  Object.fromEntries(DAFTAR_TIM.flatMap((tim) => Object.entries(buku[tim]).map(([nama, isi]) => [nama, nilai(isi)])));

/** A race in the classic mode. */
export const barisLomba = (game: string, buatGame: (opsi: OpsiGameLomba<never>) => GameLomba): BarisMomen => ({
  game,
  buka(aturan, tersimpan) {
    // The context is an empty object without methods, so this game may be stepped but not drawn.
    const lomba = buatGame({ kanvas: tanpaKanvas(), bus: buatBusGift(), simpanWin: false, aturan });
    const { S, pentas } = lomba;
    const potret = denganKartu(pentas, potretLomba(lomba.inti));
    if (tersimpan) {
      // The state goes in first; `pulihVisual` then works from what was restored.
      potret.pakai(keRekam(tersimpan));
      lomba.pulihVisual();
    }
    return {
      hz: 60,
      terima(aksi) {
        // `kirim` takes its values by position, so the action is turned into the older form and
        // spread out in that order.
        const { kind, n, by, ev, av, koin, kg } = keAksiLama(aksi);
        lomba.kirim(kind, n, by, ev, av, koin, kg);
      },
      langkah: lomba.step,
      potret: potret.ambil,
      sebutan() {
        // Places without a card are dropped here, as `flatMap` flattens an empty list to nothing.
        const besar = kartuBerketerangan(pentas).flatMap((kartu) => kartu ?? []);
        const samping = S.splash.filter((kartu) => kartu.jenis === 'samping' && !tertutup(pentas, kartu));
        // Cards without a `jenis` are told as 'mini'. The metres given by `sebut` are replaced by
        // count times metres: n 3 and meter 4 make 12.
        return [...besar, ...samping, ...S.mini.maju, ...S.mini.mundur].map((kartu) => ({
          ...sebut('jenis' in kartu ? kartu.jenis : 'mini', kartu),
          ...{ kartu, nilai: kartu.n * kartu.meter },
        }));
      },
      diam: () => false,
      papan: () => ({ ronde: S.ronde, nilai: gabungBuku(S.top, ({ koin }) => koin) }),
      // Both directions add up, so pushes against each other do not cancel out.
      gerak: () => S.akun.terimaMaju + S.akun.terimaMundur,
    };
  },
});

/** A race in the two-camp mode, with the way that the service's actions take on its page. */
export const barisDuaKubu = (
  game: string,
  buatGame: (opsi: { kanvas: HTMLCanvasElement; simpanWin: boolean }) => GameDuaKubu,
): BarisMomen => ({
  game,
  aturan: { cara: 'duakubu' },
  buka(aturan, tersimpan) {
    const lomba = buatGame({ kanvas: tanpaKanvas(), simpanWin: false });
    // Of the rules only the `duakubu` part reaches the race, and it does so before a potret is
    // restored.
    lomba.atur({ duakubu: keRekam(aturan).duakubu });
    const { operasi } = sambungDuaKubu({ main: false } as InfoHalaman, lomba, buatGudangLomba('uji'));
    const { S, sutradara: A } = lomba;
    if (tersimpan) operasi.potret.pakai(keRekam(tersimpan));
    return {
      hz: 60,
      // Actions enter marked as the service's, by the same operations that take and restore the
      // potret.
      terima: (aksi) => void operasi.aksi(aksi, 'layanan'),
      langkah: lomba.step,
      potret: operasi.potret.ambil,
      // A frozen splash or frozen cards are left out although they are still in the state, so a
      // name counts only once its card is free to show.
      sebutan: () => [
        ...(A.splash && !A.bekuSplash ? [sebut('splash', A.splash)] : []),
        ...(A.bekuKartu ? [] : [...A.kartu.maju, ...A.kartu.mundur].map((kartu) => sebut('kartu', kartu))),
        // The long boats' page lists them only while there are no cards.
        ...(game === 'pacu3' && !A.bekuKartu ? [] : A.tunda.baris).map((baris) => sebut('tunda', baris)),
      ],
      diam: () => false,
      papan: () => ({ ronde: S.ronde, nilai: gabungBuku(S.pendukung, ({ koin }) => koin) }),
      gerak: () => S.akun.kirim.maju + S.akun.kirim.mundur,
    };
  },
});

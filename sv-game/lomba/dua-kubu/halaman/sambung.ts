/*
 * Joins a two-camp game to the service, the parent page and storage. penerima maps incoming
 * messages to calls on the game, operasi adds team counts and snapshots for the page runner, and
 * sambungan is the handle for tools. All of them share halaman, which has no value until
 * saatTersambung is called. Results flow the other way, from the game's onHasil through the
 * message builder to the page.
 */
import { buatBusGift } from '../../../runtime/bus-gift';
import { type Halaman, type InfoHalaman, type OperasiGame, tempatBawaan } from '../../../runtime/halaman';
import { bacaAksi } from '../../../runtime/sambungan/antar';
import { adalahRekam, pilihMedan, type Rekam } from '../../../shared/bersih/saring';
import { ikutiCara } from '../../mesin/halaman/cara';
import type { GudangLomba } from '../../mesin/potret';
import { BEDA_DUAKUBU } from '../beda';
import type { GameDuaKubu } from './game';
import { buatPesanHasilDuaKubu } from './pesan-hasil';
import { buatPenerimaTim } from './tim';

export type SambunganDuaKubu = ReturnType<typeof sambungDuaKubu>['sambungan'];

/** What the service's actions and rules, and the parent page's messages, do. */
function penerima(game: GameDuaKubu) {
  const { aturPolos, tanggaInduk } = BEDA_DUAKUBU[game.id];
  return {
    kirim: game.kirim,
    // A picture is passed on only for actions from the service; from elsewhere it becomes an empty
    // text.
    aksi: ({ kind, n, by, ev, av, koin, kg }, asal) =>
      game.kirim(kind, n, by, ev, asal === 'layanan' ? av : '', koin, kg),
    // Rules normally sit in the aturan field. A game with aturPolos also accepts them flat: if
    // that field is no record, the whole message is read as the rules.
    atur: (pesan) => game.atur(adalahRekam(pesan.aturan) || !aturPolos ? pesan.aturan : pesan),
    set: ({ overlay }) => game.setOverlay(overlay),
    induk({ sv, ev, tangga }) {
      if (sv === 'duakubu') game.terima(ev);
      else if (sv === 'tangga' && tanggaInduk && tangga) game.aturTangga(tangga);
    },
  } satisfies Partial<OperasiGame>;
}

/** How a two-camp game meets the service, the parent page and storage; `sambungan` works once the page is connected. */
export function sambungDuaKubu(info: InfoHalaman, game: GameDuaKubu, gudang: GudangLomba) {
  const { inti, sutradara } = game;
  const pesan = penerima(game);
  // The check is a function because halaman is still unset here; it has to be read at the time of
  // the question.
  const tim = buatPenerimaTim(game, () => halaman.link?.keadaan().dunia === true);
  let halaman: Halaman;
  if (info.main) gudang.lama.hapus(tempatBawaan(info).penyimpanan);

  const operasi = {
    ...pesan,
    // The commands that add or take a win name no team.
    game: pilihMedan(game, 'status', 'rondeBaru', 'resetWin', 'bacaSimpan'),
    // It stays empty: this core takes each action as it comes.
    bus: buatBusGift(),
    onTim: tim.terima,
    ...ikutiCara({
      ...{ info, kini: 'duakubu', gudang, inti },
      potret: {
        ambil: () => ({ ...inti.potret(), kartu: sutradara.potret() }),
        pakai(data) {
          const pulih = inti.pulih(data);
          // The director is restored only if the core accepted the snapshot, so its cards can't
          // belong to a race that wasn't taken over.
          if (pulih) sutradara.pulih(data.kartu);
          return pulih;
        },
        tambahan: () => ({ baru: tim.baruId }),
        pesanGagal: 'potret lomba gagal disimpan',
      },
    }),
    pesanSiap: { sv: 'game-siap', game: info.id, cara: 'duakubu' },
  } satisfies Partial<OperasiGame>;

  const kirimHasil = (hasil: unknown) => halaman.kirimHasil(buatPesanHasilDuaKubu(hasil));

  function saatTersambung(baru: Halaman) {
    halaman = baru;
    tim.baruId = baru.pulihan?.baru;
    // Hooked up at connection and no earlier, since kirimHasil needs halaman.
    game.onHasil = kirimHasil;
  }

  function onPesan(isi: Rekam) {
    // Once the page is moving to another mode, further actions are dropped.
    if (isi.t === 'tn_aksi' && !halaman.pindah) pesan.aksi({ ...bacaAksi(isi) }, 'layanan');
  }

  const sambungan = {
    // Getters, because a value copied here would be taken before the page exists. Reading one
    // before the connection throws.
    get link() {
      return halaman.link;
    },
    get dipulihkan() {
      return halaman.pulihan;
    },
    get pindah() {
      return halaman.pindah;
    },
    kirimHasil,
    // True only if a snapshot was really written; a page on the move or without a writer gives
    // false.
    potret: (): boolean => !halaman.pindah && halaman.penulis?.tulis() === true,
    keadaan: () => ({ baruId: tim.baruId, hasilAntre: halaman.hasilAntre, pindah: halaman.pindah }),
    /** For tools that play the service. */
    get uji() {
      return { ...pilihMedan(halaman.kait, 'onAtur', 'onTim', 'onCmd', 'onSet', 'status'), onPesan };
    },
  };
  return { operasi, sambungan, saatTersambung };
}

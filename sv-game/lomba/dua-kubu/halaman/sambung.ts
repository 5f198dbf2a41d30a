import { buatBusGift } from '../../../runtime/bus-gift';
import { type InfoHalaman, jalankanHalaman, type OperasiGame, tempatBawaan } from '../../../runtime/halaman';
import { bacaAksi } from '../../../runtime/sambungan/antar';
import { adalahRekam, pilihMedan, type Rekam } from '../../../shared/bersih/saring';
import { ikutiCara } from '../../mesin/halaman/cara';
import type { GudangLomba } from '../../mesin/potret';
import { BEDA_DUAKUBU } from '../beda';
import type { GameDuaKubu } from './game';
import { buatPesanHasilDuaKubu } from './pesan-hasil';
import { buatPenerimaTim } from './tim';

interface OpsiSambungDuaKubu extends Pick<OperasiGame, 'loop' | 'penahan' | 'host' | 'pegangan'> {
  game: GameDuaKubu;
  gudang: GudangLomba;
}

export type SambunganDuaKubu = ReturnType<typeof sambungDuaKubu>;

/** What the service's actions and rules, and the parent page's messages, do. */
function penerima(game: GameDuaKubu) {
  const { aturPolos, tanggaInduk } = BEDA_DUAKUBU[game.id];
  return {
    kirim: game.kirim,
    aksi: ({ kind, n, by, ev, av, koin }, asal) => game.kirim(kind, n, by, ev, asal === 'layanan' ? av : '', koin),
    atur: (pesan) => game.atur(adalahRekam(pesan.aturan) || !aturPolos ? pesan.aturan : pesan),
    set: ({ overlay }) => game.setOverlay(overlay),
    induk({ sv, ev, tangga }) {
      if (sv === 'duakubu') game.terima(ev);
      else if (sv === 'tangga' && tanggaInduk && tangga) game.aturTangga(tangga);
    },
  } satisfies Partial<OperasiGame>;
}

/** Restores a two-camp game and ties it to the service, the parent page and storage. */
export function sambungDuaKubu(info: InfoHalaman, { game, gudang, ...lain }: OpsiSambungDuaKubu) {
  const { inti } = game;
  const operasi = penerima(game);
  const tim = buatPenerimaTim(game, (): boolean => halaman.link?.keadaan().dunia === true);
  if (info.main) gudang.lomba.hapus(tempatBawaan(info).penyimpanan);

  const halaman = jalankanHalaman(info, {
    ...lain,
    ...operasi,
    // The commands that add or take a win name no team.
    game: pilihMedan(game, 'status', 'rondeBaru', 'resetWin'),
    // It stays empty: this core takes each action as it comes.
    bus: buatBusGift(),
    onTim: tim.terima,
    pindah: ikutiCara(info, 'duakubu', gudang),
    potret: {
      gudang: gudang.duaKubu,
      ambil: inti.potret,
      pakai: inti.pulih,
      tambahan: () => ({ baru: tim.baruId }),
      pesanGagal: 'potret lomba gagal disimpan',
    },
    pesanSiap: { sv: 'game-siap', game: info.id, cara: 'duakubu' },
  });
  tim.baruId = halaman.pulihan?.baru;

  const kirimHasil = (hasil: unknown) => halaman.kirimHasil(buatPesanHasilDuaKubu(hasil));
  game.onHasil = kirimHasil;

  function onPesan(pesan: Rekam) {
    if (pesan.t === 'tn_aksi' && !halaman.pindah) operasi.aksi({ ...bacaAksi(pesan) }, 'layanan');
  }

  return {
    link: halaman.link,
    dipulihkan: halaman.pulihan,
    kirimHasil,
    get pindah() {
      return halaman.pindah;
    },
    potret: (): boolean => !halaman.pindah && halaman.penulis?.tulis() === true,
    keadaan: () => ({ baruId: tim.baruId, hasilAntre: halaman.hasilAntre, pindah: halaman.pindah }),
    /** For tools that play the service. */
    uji: { ...pilihMedan(halaman.kait, 'onAtur', 'onTim', 'onCmd', 'onSet', 'status'), onPesan },
  };
}

import type { BusGift } from '../../runtime/bus-gift';
import { pilihDari, potongTeks } from '../../runtime/keadaan/jepit';
import { bacaNama } from '../../runtime/sambungan/antar';
import { adalahRekam, keRekam, type Rekam } from '../../shared/bersih/saring';
import {
  adalahPesanGame,
  type MasukMentah,
  type PesanAksi,
  type PesanGameMasuk,
  type RingkasTim,
} from '../../shared/live/pesan';
import {
  AKSI_PENTOLDAKI,
  adalahKindPentoldaki,
  BATAS_GRATIS_PENTOLDAKI,
  bacaEvGratisPentoldaki,
} from '../../shared/pentoldaki';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import type { GamePentoldaki } from '../game';

const PANJANG = { ev: 60, av: 600, teks: 120, id: 64 };
const LIKE_TIAP_MAKS = 10_000;
const JENIS_INTERAKSI = ['like', 'follow', 'share', 'komentar', 'gabung'] as const;

/** It travels in the round's snapshot. */
export interface KeadaanJembatanPentoldaki {
  /** The last join that was booked: who, into which team, and in which session of the service. */
  baruId?: number | string;
  baruTim?: Tim;
  baruSesi?: string;
  /** The likes that one push of the service stands for. */
  likeTiap: number;
}

interface BahanJembatan {
  game: Pick<GamePentoldaki, 'besar' | 'daftarkan' | 'interaksi' | 'komentar' | 'setCara'>;
  bus: Pick<BusGift, 'ingest'>;
}

const adalahIdGabung = (id: unknown): id is number | string =>
  Number.isFinite(id) || (typeof id === 'string' && id.length > 0 && id.length <= PANJANG.id);

/** A whole number from 1; 0 for anything else. */
function cacah(nilai: unknown): number {
  const angka = Math.floor(Number(nilai));
  return Number.isFinite(angka) && angka >= 1 ? angka : 0;
}

/** The name is a member's key, so it is cleaned alike wherever it comes from. */
const bacaPenonton = (nama: unknown, av: unknown) => ({ nama: bacaNama(nama), av: potongTeks(av, PANJANG.av) });

export type JembatanPentoldaki = ReturnType<typeof buatJembatanPentoldaki>;

/** Brings what viewers do into the game. Rules, overlay switches and commands take the road of every game's page. */
export function buatJembatanPentoldaki({ game, bus }: BahanJembatan) {
  const keadaan: KeadaanJembatanPentoldaki = { likeTiap: BATAS_GRATIS_PENTOLDAKI.likeTiap };

  /** One resolved action; `besar` is the price by which the service marks a big gift. False for an unknown kind. */
  function aksi(masuk: MasukMentah<PesanAksi>): boolean {
    const { kind, kg, besar } = masuk;
    if (!adalahKindPentoldaki(kind)) return false;
    const { tim, khusus } = AKSI_PENTOLDAKI[kind];
    const { nama, av } = bacaPenonton(masuk.by, masuk.av);
    const n = cacah(masuk.n) || 1;
    const ev = potongTeks(masuk.ev, PANJANG.ev);
    const gratis = bacaEvGratisPentoldaki(ev);
    if (!gratis && !khusus && cacah(besar)) game.besar({ by: nama, av, tim, koin: cacah(besar), n, kind });
    // The viewer is only booked here: his push comes by the bus, like any other.
    if (gratis && khusus && nama) {
      game.interaksi({ ...gratis, nama, av, n: gratis.jenis === 'like' ? n * keadaan.likeTiap : 1, dorong: false });
    }
    const harga = Number(masuk.koin);
    const koin = Number.isFinite(harga) && harga > 0 ? harga : undefined;
    bus.ingest(kind, n, nama, ev, av, koin, typeof kg === 'number' ? kg : undefined);
    return true;
  }

  function aturLikeTiap(nilai: unknown) {
    keadaan.likeTiap = Math.min(LIKE_TIAP_MAKS, cacah(nilai) || keadaan.likeTiap);
  }

  function sambut(baru: unknown, sesi: string) {
    const { id, tim: timBaru, nama, av } = keRekam(baru);
    const tim = pilihDari(timBaru, DAFTAR_TIM, null);
    if (!adalahIdGabung(id) || !tim) return;
    // The id is the viewer's, so only the team tells a change of sides from a repeated notice.
    const { baruId, baruTim = tim, baruSesi = '' } = keadaan;
    if (id === baruId && tim === baruTim && sesi === baruSesi) return;
    Object.assign(keadaan, { baruId: id, baruTim: tim, baruSesi: sesi });
    game.interaksi({ jenis: 'gabung', ...bacaPenonton(nama, av), tim });
  }

  function pesanTim({ cara, baru, ...tim }: PesanGameMasuk<'tn_tim'>, sesi: string) {
    if (adalahRekam(cara)) {
      game.setCara(cara);
      aturLikeTiap(cara.likeTiap);
    }
    sambut(baru, sesi);
    for (const mana of DAFTAR_TIM) {
      const isi = tim[mana];
      if (!adalahRekam(isi)) continue;
      const { n, akhir }: MasukMentah<RingkasTim> = isi;
      const anggota = Array.isArray(akhir) ? akhir.filter(adalahRekam).toReversed() : [];
      const penonton = anggota.map(({ nama, av }) => bacaPenonton(nama, av));
      game.daftarkan(mana, cacah(n), penonton);
    }
  }

  function komentar(isi: PesanGameMasuk<'pd_komentar'>) {
    const tim = pilihDari(isi.tim, DAFTAR_TIM, null);
    const penonton = bacaPenonton(isi.by, isi.av);
    const teks = potongTeks(isi.teks, PANJANG.teks);
    if (!tim || !penonton.nama || !teks) return;
    game.interaksi({ jenis: 'komentar', ...penonton, tim, teks });
    game.komentar({ tim, ...penonton, teks });
  }

  return {
    aksi,
    /** A join or a comment from the game socket; `sesi` is the service's session. */
    pesan(isi: unknown, sesi = '') {
      if (!adalahPesanGame(isi)) return;
      if (isi.t === 'tn_tim') pesanTim(isi, potongTeks(sesi, PANJANG.id));
      else if (isi.t === 'pd_komentar') komentar(isi);
    },
    /** An interaction from the parent page. */
    interaksi(isi: Rekam) {
      const jenis = pilihDari(isi.jenis, JENIS_INTERAKSI, null);
      if (!jenis) return;
      const rincian = { tim: potongTeks(isi.tim), n: cacah(isi.n), teks: potongTeks(isi.teks, PANJANG.teks) };
      game.interaksi({ jenis, ...bacaPenonton(isi.nama, isi.av), ...rincian, dorong: isi.dorong !== false });
    },
    keadaan(): KeadaanJembatanPentoldaki {
      const { baruSesi, ...lain } = keadaan;
      return baruSesi ? { ...lain, baruSesi } : lain;
    },
    pulih(simpanan: unknown): boolean {
      if (!adalahRekam(simpanan)) return false;
      if (adalahIdGabung(simpanan.baruId)) {
        keadaan.baruId = simpanan.baruId;
        keadaan.baruTim = pilihDari(simpanan.baruTim, DAFTAR_TIM, undefined);
        keadaan.baruSesi = potongTeks(simpanan.baruSesi, PANJANG.id);
      }
      aturLikeTiap(simpanan.likeTiap);
      return true;
    },
  };
}

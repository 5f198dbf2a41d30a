import './kartu.css';
import { AKSI_PENTOLDAKI, FOLLOW_PENTOLDAKI, type KindPentoldaki, LIKE_PENTOLDAKI } from '../../shared/pentoldaki';
import { DAFTAR_TIM, perTim } from '../../shared/tim';
import { BATAS_INTI, type IsiGiftPentoldaki, type KejadianDari, type PerTim } from '../inti';
import { buatKolomAksi, type IsiKartuAksi } from './kartu-aksi';
import { buatKolomGift } from './kartu-gift';
import type { LayarHud } from './tipe';

/** The gifts of one kind that no card has taken yet. */
interface GiftMenunggu extends IsiGiftPentoldaki {
  /** Not all of it is free actions from the service, whose viewers have had their own cards. */
  kartuAksi: boolean;
}

const IKON_GRATIS = { like: 'hati', follow: 'ikut', share: 'bagi' } as const;

function gabungkan(menunggu: GiftMenunggu, gift: KejadianDari<'gift'>) {
  menunggu.n += gift.n;
  menunggu.pengirim = Math.max(menunggu.pengirim, gift.pengirim);
  menunggu.kartuAksi ||= !gift.ev.startsWith('gratis-');
  for (const pengirim of gift.per) {
    const sama = menunggu.per.find(({ nama }) => nama === pengirim.nama);
    if (sama) sama.n += pengirim.n;
    else menunggu.per.push({ ...pengirim });
  }
  menunggu.per.sort((a, b) => b.n - a.n).splice(BATAS_INTI.pengirimTeratas);
}

function isiAksiGratis({ kind, tim, n, per }: GiftMenunggu): IsiKartuAksi {
  const { nama = '', av = '' } = per.at(0) ?? {};
  const ikon = kind === FOLLOW_PENTOLDAKI[tim] ? 'ikut' : 'hati';
  return { kunci: `aksi-${kind}`, pribadi: false, kind, ikon, nama, av, n, baris: AKSI_PENTOLDAKI[kind].label };
}

function isiPenonton(kejadian: KejadianDari<'like' | 'follow' | 'share'>): IsiKartuAksi {
  const { t: jenis, tim, nama, av } = kejadian;
  const kind = (jenis === 'follow' ? FOLLOW_PENTOLDAKI : LIKE_PENTOLDAKI)[tim];
  const n = kejadian.t === 'like' ? kejadian.n : 1;
  const baris = jenis === 'like' ? '' : AKSI_PENTOLDAKI[kind].label;
  return { kunci: `${jenis}|${nama}`, pribadi: true, kind, ikon: IKON_GRATIS[jenis], nama, av, n, baris };
}

/** The cards of both teams. Gifts are gathered by kind and reach the page once a frame, however many there are. */
export function buatKartu(kolom: PerTim<HTMLElement>, layar: LayarHud) {
  const splash = perTim((tim) => buatKolomGift(kolom[tim], layar));
  const kecil = perTim((tim) => buatKolomAksi(kolom[tim], tim, layar));
  const antrean = new Map<KindPentoldaki, GiftMenunggu>();

  function gift(baru: KejadianDari<'gift'>) {
    const menunggu = antrean.get(baru.kind) ?? { ...baru, n: 0, per: [], kartuAksi: false };
    antrean.set(baru.kind, menunggu);
    gabungkan(menunggu, baru);
  }

  function taruh(menunggu: GiftMenunggu, t: number): boolean {
    if (!menunggu.khusus) return splash[menunggu.tim].taruh(menunggu, t);
    if (menunggu.kartuAksi) kecil[menunggu.tim].taruh(isiAksiGratis(menunggu), t);
    return true;
  }

  function perbarui(t: number) {
    if (antrean.size > 0)
      for (const menunggu of antrean.values()) if (taruh(menunggu, t)) antrean.delete(menunggu.kind);
    for (const tim of DAFTAR_TIM) {
      splash[tim].perbarui(t);
      kecil[tim].perbarui(t);
    }
  }

  return {
    gift,
    perbarui,
    gratis: (kejadian: KejadianDari<'like' | 'follow' | 'share'>, t: number) =>
      kecil[kejadian.tim].taruh(isiPenonton(kejadian), t),
    rondeBaru() {
      for (const tim of DAFTAR_TIM) kecil[tim].lupakan();
    },
  };
}

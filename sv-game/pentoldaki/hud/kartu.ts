import './kartu.css';
import { antrekanGift } from '../../runtime/terbesar';
import { AKSI_PENTOLDAKI, FOLLOW_PENTOLDAKI, type KindPentoldaki, LIKE_PENTOLDAKI } from '../../shared/pentoldaki';
import { DAFTAR_TIM, perTim } from '../../shared/tim';
import { BATAS_INTI, type IsiGiftPentoldaki, type KejadianDari, type PengirimPentoldaki, type PerTim } from '../inti';
import { KARTU_GIFT_PENTOLDAKI } from '../rupa';
import { buatKolomAksi, type IsiKartuAksi } from './kartu-aksi';
import { buatKolomGift } from './kartu-gift';
import type { LayarHud } from './tipe';

/** The gifts of one kind that no card has taken yet, or one viewer's big ones. */
export interface GiftMenunggu extends IsiGiftPentoldaki {
  /** Who gets a card of his own for it. */
  milik: string;
  /** When it came. */
  sejak: number;
  /** Not all of it is free actions from the service, whose viewers have had their own cards. */
  kartuAksi: boolean;
}

/** A viewer's big gifts in a snapshot. */
export type GiftPotret = PengirimPentoldaki & { kind: KindPentoldaki };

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

const nilai = ({ koin, n }: GiftMenunggu) => koin * n;

/**
 * The cards of both teams. Gifts are gathered by kind and reach the page once a frame, however many there are. Big ones are
 * gathered by giver too, so that each is named.
 */
export function buatKartu(kolom: PerTim<HTMLElement>, layar: LayarHud) {
  const splash = perTim((tim) => buatKolomGift(kolom[tim], layar));
  const kecil = perTim((tim) => buatKolomAksi(kolom[tim], tim, layar));
  const antrean = new Map<KindPentoldaki, GiftMenunggu>();
  const antreanBesar = perTim((): GiftMenunggu[] => []);
  let kini = 0;

  /** Answers what is left of it for the kind's card. */
  function giftBesar(baru: KejadianDari<'gift'>): KejadianDari<'gift'> {
    const besar = antreanBesar[baru.tim];
    const lain = { ...baru, per: [...baru.per] };
    while (lain.per.length > 0 && besar.length < KARTU_GIFT_PENTOLDAKI.menunggu) {
      const [{ ...pengirim }] = lain.per.splice(0, 1);
      const { nama, n } = pengirim;
      const bagian = { ...baru, n, per: [pengirim], pengirim: 1 };
      const sama = besar.find(({ kind, milik }) => kind === baru.kind && milik === nama);
      if (sama) gabungkan(sama, bagian);
      else {
        const menunggu = { ...bagian, kartuAksi: true, milik: nama, sejak: kini };
        antrekanGift(besar, menunggu, nilai, ({ sejak }) => kini - sejak);
      }
      lain.n -= n;
    }
    return lain;
  }

  function gift(masuk: KejadianDari<'gift'>) {
    const baru = masuk.besar ? giftBesar(masuk) : masuk;
    if (baru.n === 0) return;
    const menunggu = antrean.get(baru.kind) ?? { ...baru, n: 0, per: [], kartuAksi: false, milik: '', sejak: kini };
    antrean.set(baru.kind, menunggu);
    gabungkan(menunggu, baru);
  }

  function taruh(menunggu: GiftMenunggu, t: number): boolean {
    if (!menunggu.khusus) return splash[menunggu.tim].taruh(menunggu, t);
    if (menunggu.kartuAksi) kecil[menunggu.tim].taruh(isiAksiGratis(menunggu), t);
    return true;
  }

  function perbarui(t: number) {
    kini = t;
    for (const tim of DAFTAR_TIM) {
      const besar = antreanBesar[tim];
      if (besar.length > 0) antreanBesar[tim] = besar.filter((menunggu) => !taruh(menunggu, t));
    }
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
    /** The big gifts whose givers have not been read yet, for a page that is loaded anew. */
    belumDibaca: (): GiftPotret[] =>
      DAFTAR_TIM.flatMap((tim) => [...splash[tim].belumDibaca(kini), ...antreanBesar[tim]]).map(({ kind, n, per }) => ({
        ...per[0],
        ...{ kind, n },
      })),
    rondeBaru() {
      for (const tim of DAFTAR_TIM) kecil[tim].lupakan();
    },
  };
}

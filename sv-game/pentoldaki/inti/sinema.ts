import { AKSI_PENTOLDAKI } from '../../shared/pentoldaki';
import { kabarkan, type Mesin } from './mesin';
import { pilihSinemaPentoldaki, SINEMA_PENTOLDAKI, TOLERANSI, varianSinemaPentoldaki } from './tetapan';
import type { GiftSinemaPentoldaki, IsiSinemaPentoldaki, KeadaanPentoldaki, SinemaPentoldaki } from './tipe';

/** A copy for an event: the cinematic goes on changing. */
function isiSinema({ tim, kind, n, varian, duel, lawan, lama, by, av, koin }: SinemaPentoldaki): IsiSinemaPentoldaki {
  return { tim, kind, n, varian, duel, lawan: lawan && { ...lawan }, lama, by, av, koin };
}

export function mulaiSinema(mesin: Mesin, gift: GiftSinemaPentoldaki) {
  const { S } = mesin;
  const varian = varianSinemaPentoldaki(gift.tim, S.pos, S.A.panjang);
  S.fase = 'sinema';
  S.faseT = 0;
  S.sinema = { ...gift, varian, duel: false, lawan: null, t0: S.now, lama: SINEMA_PENTOLDAKI.lama, antre: null };
  kabarkan(mesin, { t: 'sinemaMulai', ...isiSinema(S.sinema) });
}

/** Adds a gift's units. The highest tier's kind shows, and the name of the biggest gift: all units are told under it. */
function kumpulkan(
  tujuan: Pick<GiftSinemaPentoldaki, 'kind' | 'n' | 'by' | 'av' | 'koin'>,
  { kind, n, by, av, koin }: GiftSinemaPentoldaki,
) {
  tujuan.n += n;
  if (by && koin >= tujuan.koin) Object.assign(tujuan, { by, av, koin });
  if (AKSI_PENTOLDAKI[kind].tingkat > AKSI_PENTOLDAKI[tujuan.kind].tingkat) tujuan.kind = kind;
}

function perpanjang(sinema: SinemaPentoldaki, detik: number) {
  sinema.lama = Math.min(SINEMA_PENTOLDAKI.maks, sinema.lama + detik);
}

/** A big gift during a cinematic joins it, answers it, or waits to follow it. */
function susul(mesin: Mesin, sinema: SinemaPentoldaki, gift: GiftSinemaPentoldaki) {
  const { tim, kind, n, by, av, koin } = gift;
  const sempat = mesin.S.now - sinema.t0 <= SINEMA_PENTOLDAKI.jendelaDuel + TOLERANSI;
  if (tim === sinema.tim) {
    kumpulkan(sinema, gift);
    perpanjang(sinema, SINEMA_PENTOLDAKI.gabung);
    kabarkan(mesin, { t: 'sinemaGabung', tim, kind: sinema.kind, n: sinema.n, by: sinema.by, av: sinema.av });
  } else if (sempat && sinema.lawan) {
    const { lawan } = sinema;
    kumpulkan(lawan, gift);
    kabarkan(mesin, { t: 'sinemaGabung', tim, kind: lawan.kind, n: lawan.n, by: lawan.by, av: lawan.av, lawan: true });
  } else if (sempat) {
    sinema.duel = true;
    sinema.lawan = { kind, n, by, av, koin };
    perpanjang(sinema, SINEMA_PENTOLDAKI.duel);
    kabarkan(mesin, { t: 'sinemaDuel', ...isiSinema(sinema) });
  } else if (sinema.antre) kumpulkan(sinema.antre, gift);
  else {
    sinema.antre = { ...gift };
    kabarkan(mesin, { t: 'sinemaAntre', tim, kind, n, by, av });
  }
}

export function mintaSinema(mesin: Mesin, gift: GiftSinemaPentoldaki) {
  const { S } = mesin;
  if (S.fase === 'sinema' && S.sinema) return susul(mesin, S.sinema, gift);
  const bentuk = pilihSinemaPentoldaki({ fase: S.fase, sinematik: S.A.sinematik, sejak: S.now - S.sinemaAkhir });
  if (bentuk === 'penuh') mulaiSinema(mesin, gift);
  else if (bentuk === 'singkat') kabarkan(mesin, { t: 'sinemaSingkat', ...gift });
}

export const sinemaHabis = ({ sinema, now, A }: KeadaanPentoldaki): boolean =>
  !sinema || now - sinema.t0 >= sinema.lama - TOLERANSI || A.sinematik !== 'penuh';

/** The race goes on, its pushes and hops with the time that they had left. */
export function tutupSinema(mesin: Mesin) {
  const { S } = mesin;
  const { sinema } = S;
  const jeda = sinema ? Math.max(0, S.now - sinema.t0) : 0;
  for (const dorong of S.dorong) dorong.akhir += jeda;
  S.host.lompatT0 = S.host.lompatT0.map((t) => t + jeda);
  S.fase = 'main';
  S.faseT = 0;
  S.sinema = null;
  S.sinemaAkhir = S.now;
  kabarkan(mesin, { t: 'sinemaSelesai', tim: sinema?.tim ?? '', n: sinema?.n ?? 0, duel: sinema?.duel ?? false });
}

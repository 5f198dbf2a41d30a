import { ikutPatungan } from '../../runtime/terbesar';
import { bunyiTangga } from '../efek-layar';
import { kunciPengirim } from '../hud/teks';
import { keadaanTangga as S } from '../keadaan';
import { KOIN_DISEBUT, SINEMA_SPLASH, WAKTU_MASUK_TIER, waktuTier } from '../tetapan';
import type { KartuPengirim, KartuSplash } from '../tipe-visual';
import { jadwalLempar, masukSplash } from './efek';
import { adaSeniPahlawan } from './pahlawan';
import { ARUS_PADAT, masihTinggal, SKALA_TIER } from './tetapan';

/** One sender's share of a gift, asking to be shown. `s` becomes the card that shows it, perhaps a step later. */
export interface PermintaanSplash
  extends KartuPengirim,
    Pick<KartuSplash, 'id' | 'akey' | 'sisi' | 'tier' | 'tangga' | 'n' | 'sinema' | 'gratis'> {
  /** Coins of one push. */
  koin: number;
}

/** A sender's next push in a lane joins his card within so many seconds. */
const JENDELA_KOMBO = 1.5;
/** So many pushes of one sender in one lane make his card golden, from tier 2 up. */
const IDENTIK_EMAS = 7;
const UMUR_EMAS = 0.3;
/** Counts that are kept; those of the senders not seen for the longest go first. */
const IDENTIK_MAKS = 5000;
const LAIN_MAKS = 999;

export const harusDisebut = ({ koin, n, tier, gratis }: PermintaanSplash): boolean =>
  !gratis && (tier === 4 || koin * n >= KOIN_DISEBUT);

/** The card on which this sender's combo in this lane still runs. */
export function komboHidup({ nama, akey }: PermintaanSplash) {
  const kombo = S.combo.get(kunciPengirim(nama, akey));
  return kombo?.s.hidup && S.now - kombo.akhir <= JENDELA_KOMBO ? kombo : null;
}

/** True when the sender's pushes in this lane make a card golden. */
function hitungIdentik({ nama, akey, tier, n }: PermintaanSplash): boolean {
  const kunci = kunciPengirim(nama, akey);
  const jumlah = (S.identik.get(kunci) ?? 0) + Math.max(1, n);
  S.identik.delete(kunci);
  S.identik.set(kunci, jumlah);
  for (const terlama of S.identik.keys()) {
    if (S.identik.size <= IDENTIK_MAKS) break;
    S.identik.delete(terlama);
  }
  return jumlah >= IDENTIK_EMAS && tier >= 2;
}

/** A card as it opens, not yet on the screen. */
export function kartuBaru(permintaan: PermintaanSplash): KartuSplash {
  const { id, akey, sisi, tier, nama, tangga, sinema, gratis } = permintaan;
  const n = Math.max(1, permintaan.n);
  return {
    ...{ id, akey, sisi, tier, nama, n, dorongan: n, tangga, tanggaTotal: tangga * n, sinema, gratis },
    ...{ t: 0, dur: sinema === 'penuh' ? SINEMA_SPLASH : waktuTier(tier).durSplash, ts: 1, hidup: true, lahir: S.now },
    ...{ pop: 0, emas: false, kilauEmas: 0, skalaTier: SKALA_TIER[gratis ? 1 : tier], urut: 0, urutVis: -1, duel: 0 },
    ...{ lain: 0, per: new Map([[nama, tangga * n]]), kali: new Map([[nama, n]]) },
    ...{ disebut: harusDisebut(permintaan), dibaca: 0, diminta: S.now },
    ...{ seni: adaSeniPahlawan(akey), poseB: false, ketukT: -9, lemparJadwal: -9 },
    kunciLencana: kunciPengirim(nama, akey),
  };
}

function jadikanEmas(kartu: KartuSplash) {
  kartu.emas = true;
  kartu.kilauEmas = 1;
  kartu.dur += UMUR_EMAS;
}

/** A new card, golden when its sender has earned that. */
export function siapkanKartu(permintaan: PermintaanSplash): KartuSplash {
  const kartu = kartuBaru(permintaan);
  if (hitungIdentik(permintaan)) jadikanEmas(kartu);
  return kartu;
}

/** A card that finds an opponent comes straight to its place in the duel, and so does an opponent still on its way. */
function hadapkan(kartu: KartuSplash) {
  for (const lawan of S.splash) {
    if (lawan.sisi === kartu.sisi || !masihTinggal(lawan)) continue;
    kartu.duel = 1;
    if (lawan.t < WAKTU_MASUK_TIER[lawan.tier]) lawan.duel = 1;
  }
}

export function tampilkanKartu(kartu: KartuSplash) {
  kartu.lahir = S.now;
  // It may have waited since before the pictures came.
  kartu.seni = adaSeniPahlawan(kartu.akey);
  hadapkan(kartu);
  S.splash.push(kartu);
  masukSplash(kartu);
  S.combo.set(kartu.kunciLencana, { s: kartu, akhir: S.now });
  jadwalLempar(kartu);
}

function lanjutkanKombo(kartu: KartuSplash, permintaan: PermintaanSplash) {
  const emas = hitungIdentik(permintaan);
  tambahKeSplash(kartu, permintaan);
  if (S.arus.length < ARUS_PADAT && kartu.sinema !== 'penuh') {
    kartu.t = Math.min(kartu.t, WAKTU_MASUK_TIER[kartu.tier]);
    kartu.ts = 1;
  }
  S.combo.set(kartu.kunciLencana, { s: kartu, akhir: S.now });
  jadwalLempar(kartu);
  if (!emas || kartu.emas) return;
  jadikanEmas(kartu);
  bunyiTangga('rune', 0.7);
}

/** Opens a card, unless the request carries on its sender's combo. */
export function buatSplash(permintaan: PermintaanSplash): KartuSplash {
  const kombo = komboHidup(permintaan);
  if (kombo) {
    lanjutkanKombo(kombo.s, permintaan);
    return kombo.s;
  }
  const kartu = siapkanKartu(permintaan);
  tampilkanKartu(kartu);
  return kartu;
}

/** Folds pushes into a card: as ×N for the sender whom it names, else as one more viewer, who may take his place. */
export function tambahKeSplash(
  kartu: KartuSplash,
  { n, tangga, nama, akey }: Pick<PermintaanSplash, 'n' | 'tangga' | 'nama' | 'akey'>,
) {
  if (!kartu.hidup) return;
  const dorongan = Math.max(1, n);
  const { per, kali } = kartu;
  if (per.has(nama) || per.size <= LAIN_MAKS) {
    kali.set(nama, (kali.get(nama) ?? 0) + dorongan);
    if (ikutPatungan(kartu, nama, tangga * dorongan)) {
      S.combo.delete(kartu.kunciLencana);
      Object.assign(kartu, { akey, seni: adaSeniPahlawan(akey), kunciLencana: kunciPengirim(nama, akey) });
      S.combo.set(kartu.kunciLencana, { s: kartu, akhir: S.now });
    }
    kartu.n = kali.get(kartu.nama) ?? dorongan;
    kartu.lain = per.size - 1;
  }
  kartu.dorongan += dorongan;
  kartu.tanggaTotal += tangga * dorongan;
  kartu.pop = 1;
}

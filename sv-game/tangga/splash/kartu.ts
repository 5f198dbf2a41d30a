import { bunyiTangga } from '../efek-layar';
import { kunciPengirim } from '../hud/teks';
import { keadaanTangga as S } from '../keadaan';
import { SINEMA_SPLASH, WAKTU_MASUK_TIER, waktuTier } from '../tetapan';
import type { KartuPengirim, KartuSplash } from '../tipe-visual';
import { jadwalLempar, masukSplash } from './efek';
import { adaSeniPahlawan } from './pahlawan';
import { ARUS_PADAT, masihTinggal, SKALA_TIER } from './tetapan';

/** One sender's share of a gift, asking to be shown. `s` becomes the card that shows it, perhaps a step later. */
export interface PermintaanSplash
  extends KartuPengirim,
    Pick<KartuSplash, 'id' | 'akey' | 'sisi' | 'tier' | 'tangga' | 'n' | 'sinema' | 'sinemaN' | 'gratis'> {}

/** A sender's next push in a lane joins his card within so many seconds. */
const JENDELA_KOMBO = 1.5;
/** So many pushes of one sender in one lane make his card golden, from tier 2 up. */
const IDENTIK_EMAS = 7;
const UMUR_EMAS = 0.3;
/** Counts that are kept; those of the senders not seen for the longest go first. */
const IDENTIK_MAKS = 5000;
const LAIN_MAKS = 999;

/** The card on which this sender's combo in this lane still runs. */
export function komboHidup({ nama, akey }: PermintaanSplash) {
  const kombo = S.combo.get(kunciPengirim(nama, akey));
  return kombo?.s.hidup && S.now - kombo.akhir <= JENDELA_KOMBO ? kombo : null;
}

function hitungIdentik(kunci: string, dorongan: number): number {
  const jumlah = (S.identik.get(kunci) ?? 0) + dorongan;
  S.identik.delete(kunci);
  S.identik.set(kunci, jumlah);
  for (const terlama of S.identik.keys()) {
    if (S.identik.size <= IDENTIK_MAKS) break;
    S.identik.delete(terlama);
  }
  return jumlah;
}

/** A card as it opens, not yet on the screen. */
export function kartuBaru(permintaan: PermintaanSplash): KartuSplash {
  const { id, akey, sisi, tier, nama, tangga, sinema, sinemaN, gratis } = permintaan;
  const n = Math.max(1, permintaan.n);
  return {
    ...{ id, akey, sisi, tier, nama, n, tangga, tanggaTotal: tangga * n, sinema, sinemaN, gratis },
    ...{ t: 0, dur: sinema === 'penuh' ? SINEMA_SPLASH : waktuTier(tier).durSplash, ts: 1, hidup: true, lahir: S.now },
    ...{ pop: 0, emas: false, kilauEmas: 0, skalaTier: SKALA_TIER[gratis ? 1 : tier], urut: 0, urutVis: -1, duel: 0 },
    ...{ lain: 0, lainNama: null, seni: adaSeniPahlawan(akey), poseB: false, ketukT: -9, lemparJadwal: -9 },
    kunciLencana: kunciPengirim(nama, akey),
  };
}

function jadikanEmas(kartu: KartuSplash) {
  kartu.emas = true;
  kartu.kilauEmas = 1;
  kartu.dur += UMUR_EMAS;
}

function lanjutkanKombo(kartu: KartuSplash, { n, tangga, sinemaN }: PermintaanSplash, emas: boolean) {
  tambahKeSplash(kartu, Math.max(1, n), tangga);
  kartu.sinemaN = Math.max(kartu.sinemaN, sinemaN);
  if (S.arus.length < ARUS_PADAT && kartu.sinema !== 'penuh') {
    kartu.t = Math.min(kartu.t, WAKTU_MASUK_TIER[kartu.tier]);
    kartu.ts = 1;
  }
  if (!emas || kartu.emas) return;
  jadikanEmas(kartu);
  bunyiTangga('rune', 0.7);
}

/** A card that finds an opponent comes straight to its place in the duel, and so does an opponent still on its way. */
function hadapkan(kartu: KartuSplash) {
  for (const lawan of S.splash) {
    if (lawan.sisi === kartu.sisi || !masihTinggal(lawan)) continue;
    kartu.duel = 1;
    if (lawan.t < WAKTU_MASUK_TIER[lawan.tier]) lawan.duel = 1;
  }
}

/** Opens a card, unless the request carries on its sender's combo. */
export function buatSplash(permintaan: PermintaanSplash): KartuSplash {
  const kunci = kunciPengirim(permintaan.nama, permintaan.akey);
  const emas = hitungIdentik(kunci, Math.max(1, permintaan.n)) >= IDENTIK_EMAS && permintaan.tier >= 2;
  const kombo = komboHidup(permintaan);
  const kartu = kombo?.s ?? kartuBaru(permintaan);
  if (kombo) lanjutkanKombo(kartu, permintaan, emas);
  else {
    if (emas) jadikanEmas(kartu);
    hadapkan(kartu);
    S.splash.push(kartu);
    masukSplash(kartu);
  }
  S.combo.set(kunci, { s: kartu, akhir: S.now });
  jadwalLempar(kartu);
  return kartu;
}

/** Folds pushes of `tangga` steps each into a card: as ×N for its own sender, else as one more viewer. */
export function tambahKeSplash(kartu: KartuSplash, dorongan: number, tangga: number, nama = kartu.nama) {
  if (!kartu.hidup) return;
  if (nama === kartu.nama) kartu.n += dorongan;
  else {
    kartu.lainNama ??= new Set();
    if (kartu.lainNama.size < LAIN_MAKS) kartu.lainNama.add(nama);
    kartu.lain = kartu.lainNama.size;
  }
  kartu.tanggaTotal += tangga * dorongan;
  kartu.pop = 1;
}

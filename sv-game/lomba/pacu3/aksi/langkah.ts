import { majukanProyektilLomba, rapikanTempelLomba } from '../../mesin/efek';
import { jepitLomba } from '../../mesin/pentas';
import type { AksiTempel } from '../keadaan';
import type { PentasPacu3 } from '../pentas';
import { ANIMASI_AKSI_PACU3 } from './adegan';
import { perbaruiAduPacu3 } from './adu';
import { hitungGeserJalurPacu3 } from './geser';
import { panggilKait } from './jaga';
import { konteksAksiPacu3 } from './konteks';
import { siapkanBarisanBuayaPacu3 } from './splash/buaya';
import type { KonteksAksi } from './tipe';
import { tandaiAwalAksiPacu3 } from './waktu';

/** Degrees by which the bow may dip and rise. */
const ANGGUK = { min: -6, maks: 8 };
const SELA_RAWAT_MS = 900;

/** The dominant stream tilts and lifts the boat; in a clash it lies level. */
function aturSikapJalur({ keadaan: { vis, adu, dominan } }: PentasPacu3) {
  const entri = dominan && !adu.on ? ANIMASI_AKSI_PACU3[dominan.akey] : undefined;
  vis.anggukSasaran = (jepitLomba(entri?.angguk ?? 0, ANGGUK.min, ANGGUK.maks) * Math.PI) / 180;
  vis.angkatSasaran = entri?.angkat ?? 0;
}

function langkahAdegan(rec: AksiTempel, k: KonteksAksi) {
  const entri = ANIMASI_AKSI_PACU3[rec.akey];
  const epilog = rec.epilog ? entri.epilog : undefined;
  const adegan = epilog ?? entri;
  tandaiAwalAksiPacu3(rec, k);
  if (epilog && k.umur >= epilog.dur) rec.akhir ??= k.t;
  rec.data.geser = 0;
  if (rec.akhir !== null) return;
  rec.data.geser = adegan.geserJalur?.(rec, k) ?? 0;
  panggilKait(adegan.perbarui, rec, k, undefined);
}

/** One step of the scenes and flights, after the core's and before the boat's. */
export function perbaruiAksiPacu3(pentas: PentasPacu3, dt: number) {
  const { keadaan } = pentas;
  aturSikapJalur(pentas);
  for (const kunci in keadaan.tempel) {
    const rec = keadaan.tempel[kunci];
    if (rec) langkahAdegan(rec, konteksAksiPacu3(pentas, rec));
  }
  rapikanTempelLomba(keadaan);
  hitungGeserJalurPacu3(pentas);
  majukanProyektilLomba(keadaan.proyektil, dt);
  if (keadaan.adu.on) perbaruiAduPacu3(pentas);
}

/** Keeps the crocodiles' sticker ready, between frames, whenever the art changes. */
export function mulaiRawatAksiPacu3() {
  setInterval(siapkanBarisanBuayaPacu3, SELA_RAWAT_MS);
}

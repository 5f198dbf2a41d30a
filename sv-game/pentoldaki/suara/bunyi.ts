import { GRUP_SUARA_PENTOLDAKI } from '../../shared/pentoldaki';
import { AUDIO_PENTOLDAKI } from '../../shared/pentoldaki/audio';
import { buatPenjaga } from '../../shared/suara/pemutar/penjaga';
import { buatDerau, mainkan, type Suara } from '../../shared/suara/resep/suara';
import { buatSumber, type PanggungSuara } from './panggung';
import { BATAS_SUARA_PENTOLDAKI, JEDA_BIASA, JEDA_CADANGAN, JEDA_SUARA_PENTOLDAKI, type LapisSuara } from './tabel';

/** The sounds that play once. */
export function buatBunyi({ meja, berkas, jam }: PanggungSuara) {
  const { ctx } = meja;
  const penjaga = buatPenjaga(BATAS_SUARA_PENTOLDAKI);
  const penjagaCadangan = buatPenjaga(Number.POSITIVE_INFINITY);
  const sintesis = { ctx, derau: buatDerau(ctx, 1) };

  /** False only when the recording is not there: one that its gap or the limit holds back needs no stand-in. */
  function putar({ kunci, tunda = 0, laju = 1, gain, penting, paksa }: LapisSuara): boolean {
    const buffer = berkas.ambilBuffer(ctx, kunci);
    if (!buffer) return false;
    const entri = AUDIO_PENTOLDAKI[kunci];
    const kini = jam();
    const jeda = paksa ? 0 : (JEDA_SUARA_PENTOLDAKI[kunci] ?? JEDA_BIASA);
    if (
      penjaga.izinkan(kunci, kini, { jeda, lama: tunda + buffer.duration / laju, penting: penting || entri.penting })
    ) {
      const { sumber, keluar } = buatSumber(ctx, { kunci, buffer, laju, gain });
      keluar.connect(meja.bus[GRUP_SUARA_PENTOLDAKI[entri.grup]]);
      sumber.start(kini + tunda);
    }
    return true;
  }

  /** Stands in for a recording, at the level of its group. */
  function putarCadangan(nama: string, { kunci }: LapisSuara, notasi: readonly Suara[]) {
    const kini = jam();
    if (!penjagaCadangan.izinkan(nama, kini, { jeda: JEDA_CADANGAN, lama: 0 })) return;
    mainkan(sintesis, notasi, kini, () => meja.bus[GRUP_SUARA_PENTOLDAKI[AUDIO_PENTOLDAKI[kunci].grup]]);
  }

  return { putar, putarCadangan };
}

import { fmtMeter, teksMeter } from '../../../shared/lomba';
import { perTim } from '../../../shared/tim';
import { ingatUntuk, muatNama } from '../hud/teks';
import type { HasilLomba, NamaMeter } from '../inti';
import type { RupaLomba } from '../pentas';

/** The room of a name: beside an MVP's portrait, in the session's table, as decider, and at the ceremony. */
export const LEBAR_NAMA = { mvp: 140, malam: 250, penentu: 280, piala: 200 } as const;

const barisMalam = ({ nama, meter }: NamaMeter, i: number) =>
  muatNama(nama, 16, LEBAR_NAMA.malam, `${i + 1}. `, `  ${fmtMeter(meter)} m`);

/** All that the result card and the ceremony say of a result; an empty text is not shown. */
export const tulisanHasil = ingatUntuk((hasil: HasilLomba, { teks, hud }: RupaLomba) => {
  const { mvp, malam, penentu, rantaiMaks, piala } = hasil;
  const rekor = rantaiMaks > 0 ? `Rekor ${hud.teks.rantai} ×${rantaiMaks}` : '';
  return {
    selisih:
      hasil.hasil === 'seri' ? 'Selisih 0,0 m · Seri: WIN tidak berubah' : `Selisih ${fmtMeter(hasil.gapPersis)} m`,
    tim: perTim((sisi) => ({
      judul: `MVP ${teks.labelTim[sisi]}`,
      nama: muatNama(mvp[sisi]?.nama ?? '', 20, LEBAR_NAMA.mvp),
      meter: teksMeter(sisi, mvp[sisi]?.m),
      malam: malam?.[sisi].length ? malam[sisi].slice(0, 3).map(barisMalam) : ['—'],
    })),
    penentu: penentu ? muatNama(penentu, 20, LEBAR_NAMA.penentu, 'Penentu: ') : '',
    rekor,
    catatan: `MENANG ${hasil.menang} · KALAH ${hasil.kalah}${malam && rekor ? ` · ${rekor}` : ''}`,
    piala: `Piala ${piala.maju}–${piala.mundur}`,
    pialaTop: (hasil.pialaTop ?? []).slice(0, 3).map(({ nama, meter }, i) => ({
      nama: muatNama(nama, 22, LEBAR_NAMA.piala, `${i + 1}. `),
      meter: `${fmtMeter(meter)} m`,
    })),
    juara: hasil.juara ? `${hud.teks.juara} · WIN ${hasil.win}` : '',
  };
});

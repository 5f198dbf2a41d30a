import { type ComponentType, type FunctionComponent, useEffect, useState } from 'react';
import { muatUlangBilaUsang } from '../../sv-game/shared/halaman-usang';
import { pesanGalat } from '../inti/api/galat-api';
import { cekSesiJalan } from '../sambungan/live/sesi-hp';
import { KosongHp, MemuatHp } from './hp';

const JEDA_ULANG_MS = 5000;

export const LayarGagal = ({ teks, onCoba }: { teks: string; onCoba: () => void }) => (
  <KosongHp pose="maaf" judul={teks}>
    <button type="button" className="btn utama" onClick={onCoba}>
      Coba lagi
    </button>
  </KosongHp>
);

export interface PropsMenunggu {
  /** Why it is not there yet, "" while the first attempt runs. */
  galat: string;
  onCoba: () => void;
}

export const Menunggu = ({ galat, onCoba }: PropsMenunggu) =>
  galat ? <LayarGagal teks={galat} onCoba={onCoba} /> : <MemuatHp />;

/** A component that is downloaded when it first shows. On a bad connection it keeps trying behind `Tunggu`. */
export function nanti<Props extends object>(
  muat: () => Promise<ComponentType<Props>>,
  Tunggu: ComponentType<Props & PropsMenunggu> = Menunggu,
): FunctionComponent<Props> {
  let Isi: ComponentType<Props> | undefined;

  return function Nanti(props: Props) {
    const [keadaan, atur] = useState<'memuat' | 'gagal' | 'ada'>(Isi ? 'ada' : 'memuat');
    const [galat, aturGalat] = useState('');
    useEffect(() => {
      if (keadaan === 'ada') return;
      if (keadaan === 'gagal') {
        const ulang = setTimeout(atur, JEDA_ULANG_MS, 'memuat');
        return () => clearTimeout(ulang);
      }
      muat().then(
        (isi) => {
          Isi = isi;
          atur('ada');
        },
        () => {
          aturGalat(pesanGalat(null));
          atur('gagal');
          // Viewers would see it: during a live the streamer has to ask for it.
          if (!cekSesiJalan()) void muatUlangBilaUsang();
        },
      );
    }, [keadaan]);

    function coba() {
      void muatUlangBilaUsang();
      atur('memuat');
    }
    return Isi ? <Isi {...props} /> : <Tunggu {...props} galat={galat} onCoba={coba} />;
  };
}

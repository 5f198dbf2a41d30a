/*
 * Wraps a loader so that its component is fetched on first use and fetched again after a failure.
 * The loaded component lives in the closure of `nanti`, shared by all mounts of one wrapper, while
 * each mount keeps its own loading state.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { KosongHp, MemuatHp } from '../kit/hp';
import { TEKS_HP } from '../teks/teks-hp';

const JEDA_ULANG_MS = 5000;

export const LayarGagal = ({ teks, onCoba }: { teks: string; onCoba: () => void }) => (
  <KosongHp pose="maaf" judul={teks}>
    <button type="button" className="btn utama" onClick={onCoba}>
      Coba lagi
    </button>
  </KosongHp>
);

/**
 * A component that is downloaded when it first shows. On a bad connection it keeps trying; `Tunggu` takes its place
 * meanwhile, instead of words about it.
 */
export function nanti<Props extends object>(
  muat: () => Promise<ComponentType<Props>>,
  Tunggu?: ComponentType<Props>,
): ComponentType<Props> {
  let Isi: ComponentType<Props> | undefined;

  return function Nanti(props: Props) {
    const [keadaan, atur] = useState<'memuat' | 'gagal' | 'ada'>(Isi ? 'ada' : 'memuat');
    useEffect(() => {
      if (keadaan === 'ada') return;
      if (keadaan === 'gagal') {
        // After 5 s the state returns to 'memuat', which runs this effect again and calls `muat`
        // anew. The cleanup cancels the wait on unmount, or when the button was quicker.
        const ulang = setTimeout(atur, JEDA_ULANG_MS, 'memuat');
        return () => clearTimeout(ulang);
      }
      muat().then(
        (isi) => {
          // Set before the state changes, so the render that follows finds it.
          Isi = isi;
          atur('ada');
        },
        () => atur('gagal'),
      );
    }, [keadaan]);

    if (Isi) return <Isi {...props} />;
    if (Tunggu) return <Tunggu {...props} />;
    return keadaan === 'gagal' ? (
      <LayarGagal teks={TEKS_HP.galatJaringan} onCoba={() => atur('memuat')} />
    ) : (
      <MemuatHp />
    );
  };
}

import './tanjakan.css';
import { ambilTampilanTanjakan, type TampilanTanjakan } from './tampilan';
import { pakaiVersiTampilan } from './versi';

/** Names the view in use, and what it means for the page. */
export function KartuKetMode({ halaman = 'umum' }: { halaman?: keyof TampilanTanjakan['ket'] }) {
  const { nama, ket } = ambilTampilanTanjakan(pakaiVersiTampilan());
  return (
    <section className="kartu tj-mode" aria-label="Mode tampilan" data-bagian="mode">
      <b>{nama}</b>
      <small className="sk-sub">{ket[halaman]}</small>
    </section>
  );
}

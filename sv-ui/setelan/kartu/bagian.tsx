import type { ReactNode } from 'react';
import { Lambang } from './gambar';
import { InfoTanya } from './info-tanya';

export interface PropsBagianKartu {
  /** Element id, for a jump to the section. */
  id?: string;
  gambar?: string;
  ikon?: string;
  judul: string;
  info?: string;
  /** At the far end of the head. */
  kanan?: ReactNode;
  /** Accessible name, where it is not the title. */
  label?: string;
  bagian?: string;
  children?: ReactNode;
}

export const BagianKartu = ({ id, gambar, ikon, judul, info, kanan, label, bagian, children }: PropsBagianKartu) => (
  <section id={id} className="kartu sk-bagian" aria-label={label ?? judul} data-bagian={bagian}>
    <div className="sk-kepala">
      <Lambang gambar={gambar} ikon={ikon} />
      <h3>{judul}</h3>
      <InfoTanya teks={info} />
      {kanan ? <div className="sk-kanan">{kanan}</div> : null}
    </div>
    {children}
  </section>
);

export interface PropsBagianLanjut {
  judul?: string;
  /** What is inside, in a few words. */
  ringkas?: string;
  bagian?: string;
  children?: ReactNode;
}

export const BagianLanjut = ({ judul = 'Selengkapnya', ringkas, bagian, children }: PropsBagianLanjut) => (
  <details className="sk-lanjut" data-bagian={bagian}>
    <summary>
      <span>
        <b>{judul}</b>
        {ringkas && <small> · {ringkas}</small>}
      </span>
    </summary>
    <div>{children}</div>
  </details>
);

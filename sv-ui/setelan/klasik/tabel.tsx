import './tabel.css';
import type { ReactNode } from 'react';

interface PropsTabel {
  label: string;
  kolom: readonly string[];
  baris: readonly (readonly ReactNode[])[];
}

/** Figures in rows. Where they are wider than the screen, only the table scrolls. */
export const Tabel = ({ label, kolom, baris }: PropsTabel) => (
  <div className="kl-tabel">
    <table aria-label={label}>
      <thead>
        <tr>
          {kolom.map((judul) => (
            <th key={judul} scope="col">
              {judul}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {baris.map((isi, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the order is fixed.
          <tr key={i}>
            {kolom.map((judul, k) => (
              <td key={judul}>{isi[k]}</td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);

import './catatan-kecil.css';
import type { ReactNode } from 'react';
import { Ikon } from '../../icons';
import type { NadaHp } from './index';

/** A small dimmed line behind an icon. */
export const CatatanKecil = ({ ikon = 'info', children }: { ikon?: string; children: ReactNode }) => (
  <p className="hp-catatan">
    <Ikon name={ikon} size={16} />
    <span>{children}</span>
  </p>
);

/** A message in a box of its tone; `role` tells screen readers that it has just come up. */
export const KotakPesan = ({
  nada,
  role,
  id,
  children,
}: {
  nada: NadaHp;
  role?: 'status' | 'alert';
  id?: string;
  children: ReactNode;
}) => (
  <p className={`hp-kotak-pesan nada-${nada}`} role={role} id={id}>
    {children}
  </p>
);

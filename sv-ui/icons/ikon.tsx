import { pilihIkon, tebalGarisIkon } from './resolver';

export interface PropsIkon {
  name: string;
  /** Side in pixels. */
  size?: number;
  class?: string;
  aktif?: boolean;
  /** Stroke width in units of the 24-unit grid; chosen by size when absent. */
  stroke?: number;
}

/** Below this size the desktop accent would only blur the drawing. */
const UKURAN_BERAKSEN = 14;

export function Ikon({ name, size = 24, class: kelas, aktif = false, stroke }: PropsIkon) {
  const { isi, padat, arah, nama } = pilihIkon(name, size, aktif);
  const daftarKelas = [
    'ik',
    aktif && 'aktif',
    size < UKURAN_BERAKSEN && 'ik-mini',
    nama === 'memuat' && 'ik-putar',
    arah,
    kelas,
  ];
  return (
    <svg
      aria-hidden="true"
      focusable="false"
      className={daftarKelas.filter(Boolean).join(' ')}
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill={padat ? 'currentColor' : 'none'}
      stroke="currentColor"
      strokeWidth={stroke ?? tebalGarisIkon(size)}
      strokeLinecap="round"
      strokeLinejoin="round"
      // biome-ignore lint/security/noDangerouslySetInnerHtml: the markup comes from our own constant tables, never from outside.
      dangerouslySetInnerHTML={{ __html: isi }}
    />
  );
}

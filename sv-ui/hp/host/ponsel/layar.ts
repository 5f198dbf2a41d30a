export type Arah = 'tegak' | 'mendatar';
type Kelas = 'ringkas' | 'sedang' | 'luas';

/** The screen of a browser window, in the words of the phone host. */
export interface InfoLayarHp {
  lebar: number;
  tinggi: number;
  /** The shorter side of the device's screen. */
  sw: number;
  perangkat: 'tablet' | 'hp';
  arah: Arah;
  kelasLebar: Kelas;
  kelasTinggi: Kelas;
  kunci: null;
  multiJendela: boolean;
}

export const arahLayar = (lebar: number, tinggi: number): Arah => (tinggi >= lebar ? 'tegak' : 'mendatar');

const kelas = (ukuran: number, sedang: number, luas: number): Kelas =>
  ukuran < sedang ? 'ringkas' : ukuran < luas ? 'sedang' : 'luas';

type JendelaLayar = Pick<Window, 'innerWidth' | 'innerHeight'> & { screen?: Partial<Pick<Screen, 'width' | 'height'>> };

/** Null while the window has no size. */
export function bacaInfoLayar({ innerWidth, innerHeight, screen }: JendelaLayar = window): InfoLayarHp | null {
  const [lebar, tinggi] = [Math.round(innerWidth || 0), Math.round(innerHeight || 0)];
  if (!lebar || !tinggi) return null;
  const sw = Math.round(Math.min(screen?.width || lebar, screen?.height || tinggi));
  return {
    lebar,
    tinggi,
    sw,
    perangkat: sw >= 600 ? 'tablet' : 'hp',
    arah: arahLayar(lebar, tinggi),
    kelasLebar: kelas(lebar, 600, 840),
    kelasTinggi: kelas(tinggi, 480, 900),
    kunci: null,
    multiJendela: false,
  };
}

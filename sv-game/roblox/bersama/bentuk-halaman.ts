export type Arah = 'tegak' | 'datar';

/** The whole window; one widget in the corner; one widget fitted into the frame; a small stage with all of them. */
export type BentukHalaman = 'penuh' | 'satu' | 'kartu' | 'panggung';

const PANGGUNG = { tegak: [720, 1280], datar: [1280, 720] } as const;
const UNIT_PANGGUNG = 7.2;
const UNIT_SATU = 10;
/** Room enough for any one widget at its own size. */
const SISI_KARTU = 3000;

export function pilihBentuk(siaran: boolean, jumlahWidget: number, kartu: boolean): BentukHalaman {
  if (siaran) return jumlahWidget === 1 ? 'satu' : 'penuh';
  if (jumlahWidget === 0) return 'panggung';
  return jumlahWidget === 1 && kartu ? 'kartu' : 'penuh';
}

function ikutiJendela(atur: () => void) {
  addEventListener('resize', atur);
  atur();
}

/** Gives the root its box, its size unit (the style variable `unit`) and its orientation; `arah` is a stage's. */
export function pasangBentuk(root: HTMLElement, bentuk: BentukHalaman, unit: string, arah: Arah): void {
  const aturUnit = (px: number) => root.style.setProperty(unit, `${px}px`);
  const aturKotak = (lebar: number, tinggi: number) =>
    Object.assign(root.style, { inset: '0 auto auto 0', width: `${lebar}px`, height: `${tinggi}px` });

  if (bentuk === 'penuh') {
    ikutiJendela(() => {
      aturUnit(Math.min(innerWidth, innerHeight) / 100);
      root.classList.toggle('tegak', innerHeight > innerWidth);
      root.classList.toggle('datar', innerWidth > innerHeight);
    });
  } else if (bentuk === 'panggung') {
    const [lebar, tinggi] = PANGGUNG[arah];
    aturUnit(UNIT_PANGGUNG);
    aturKotak(lebar, tinggi);
    root.classList.add('panggung', arah);
    ikutiJendela(() => {
      const skala = Math.min(innerWidth / lebar, innerHeight / tinggi);
      const [x, y] = [(innerWidth - lebar * skala) / 2, (innerHeight - tinggi * skala) / 2];
      root.style.transform = `translate(${x.toFixed(1)}px,${y.toFixed(1)}px) scale(${skala.toFixed(4)})`;
    });
  } else {
    aturUnit(UNIT_SATU);
    if (bentuk === 'kartu') aturKotak(SISI_KARTU, SISI_KARTU);
  }
}

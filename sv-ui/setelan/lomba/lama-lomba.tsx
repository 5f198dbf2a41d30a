import type { ReactNode } from 'react';
import { fmtDurasi } from '../../../sv-game/shared/lomba';
import { GridAngka, KartuAngka, PilihanKartu, type PropsKartuAngka } from '../kartu';

export type PresetDurasi = readonly (readonly [detik: number, nama: string])[];

interface PropsLamaLomba extends Omit<PropsKartuAngka, 'nama'> {
  preset: PresetDurasi;
  /** Further number cards in the same grid. */
  children?: ReactNode;
}

/** The length of a race: a card for each usual one, and a field for any other. */
export const LamaLomba = ({ preset, children, ...angka }: PropsLamaLomba) => (
  <>
    <PilihanKartu
      label="Lama satu lomba"
      lebar={130}
      nilai={angka.value}
      pilihan={preset.map(([id, nama]) => ({ id, nama, gambar: { ikon: 'clock', teks: fmtDurasi(id) } }))}
      onPilih={angka.onCommit}
    />
    <GridAngka>
      <KartuAngka
        {...angka}
        ikon="clock"
        nama="Lama lomba"
        satuan="dtk"
        step={10}
        sub={`= ${fmtDurasi(angka.value)} menit`}
      />
      {children}
    </GridAngka>
  </>
);

/*
 * Runs one assembler twice over the same two builders, the first of which throws in the second
 * run, and checks that only its own set is lost.
 */
import { expect, it, vi } from 'vitest';
import { buatPerakitLomba } from './rakit';

it('goes on after a builder that throws, and removes the set that it made before', () => {
  const galat = vi.spyOn(console, 'error').mockImplementation(() => {});
  const terpasang: Record<string, number | null> = {};
  let rusak = false;
  const { rakit, tersedia } = buatPerakitLomba<{ perahu: number; ombak: number }>({
    kosongkan() {},
    pasang: (nama, set) => Object.assign(terpasang, { [nama]: set }),
    pembuat: {
      perahu() {
        if (rusak) throw new Error('rusak');
        return 1;
      },
      ombak: () => 2,
    },
  });
  // `rakit` returns a copy, so this answer still shows both sets after the second run has changed
  // the assembler's record.
  const pertama = rakit();
  rusak = true;
  rakit();
  expect(pertama).toEqual({ perahu: true, ombak: true });
  expect(tersedia()).toEqual({ perahu: false, ombak: true });
  expect(terpasang).toEqual({ perahu: null, ombak: 2 });
  expect(galat).toHaveBeenCalledWith('[seni] gagal merakit', 'perahu', expect.any(Error));
  galat.mockRestore();
});

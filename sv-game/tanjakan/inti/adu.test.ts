/*
 * Runs the duel inside a whole game core: gifts go in through the bus, time is moved on, and the
 * duel's state and the pushes are read back. The cases cover the heat level, the staged moment
 * with its bonus, and whose names the cards carry. Time steps matter, as they are chosen against
 * the limits in WAKTU_ADU.
 */
import { describe, expect, it } from 'vitest';
import type { KaitAdu } from '../tipe';
import { buatInti } from './bantu-uji';

function buatAdu(adu: KaitAdu = {}) {
  const uji = buatInti({ adu });
  uji.mulai();
  const { bus, main } = uji;
  const duel = uji.inti.effects.adu;
  /** One lasting push on each side. */
  const beradu = () => {
    bus.ingest('trukKawan', 4, 'Ani', 'a');
    bus.ingest('trukLawan', 4, 'Budi', 'b');
    main(2.5);
  };
  return { ...uji, duel, beradu };
}

describe('the duel', () => {
  it('gets hot when both teams push, and counts each push once', () => {
    const { duel, beradu, main, inti } = buatAdu();
    // At level 3 a moment would start by itself, so it is switched off to look at the heat alone.
    inti.atur({ aturan: { momenAdu: false } });
    beradu();
    expect(duel.keadaan()).toMatchObject({ on: true, lv: 3, mJ: 200, mM: 200, nJ: 'Ani', nM: 'Budi', kJ: 'trukKawan' });
    expect(duel.keadaan().butuh).toBe(1);
    main(1);
    // A push is marked once its metres are counted, so another second of pushing adds nothing to
    // the 200.
    expect(duel.keadaan().mJ).toBe(200);
    main(20);
    expect(duel.keadaan()).toMatchObject({ on: false, lv: 0 });
  });

  // One gift is worth lajuMaks / 3.6 * 0.4 in strength: about 2.2, 6.7 and 11.1 for the three
  // speeds, so the number of gifts asked for differs.
  it.each([20, 60, 100])('asks for just the gifts that the next level takes, at %i km/h', (lajuMaks) => {
    const { duel, bus, main, inti } = buatAdu();
    inti.atur({ aturan: { momenAdu: false, lajuMaks } });
    const kirim = (kind: string) => {
      bus.ingest(kind, 1, 'Ani', '', '', 200);
      main(1.5);
    };
    for (const kind of ['trukKawan', 'trukLawan']) kirim(kind);
    const { lv, butuh } = duel.keadaan();
    const tingkat: number[] = [];
    for (let i = 0; i < butuh; i++) {
      kirim('trukKawan');
      tingkat.push(duel.keadaan().lv);
    }
    // The level may rise with the last gift only: with 3 asked for at level 4 this expects 4, 4,
    // 5.
    expect(tingkat).toEqual([...Array(butuh - 1).fill(lv), lv + 1]);
  });

  it('stages a moment of ten seconds whose winner gets a bonus push', () => {
    const kejadian: string[] = [];
    const { duel, beradu, bus, main, inti, S } = buatAdu({
      mulai: (m) => void kejadian.push(`mulai ${m.kartu.map((k) => k.by)}`),
      ledak: (m) => void kejadian.push(`ledak ${m.menang}`),
      bonus: (m, meter) => void kejadian.push(`bonus ${m.bonus} ${meter}`),
    });
    beradu();
    expect(duel.keadaan().momen).toMatchObject({ fase: 'intro', sisa: 10, p: 0 });
    // Just past the intro of 2.2 s, so the next gifts fall into the duel itself.
    main(2.3);
    bus.ingest('sapi', 1, 'Citra', 'c', '', 17.3);
    bus.ingest('gokartKawan', 1, 'Dedi', 'd');
    main(0.5);
    expect(duel.keadaan().momen).toMatchObject({ fase: 'duel', sJ: 10, sM: 173 });
    main(10, () => duel.st.momen?.fase === 'hasil');
    // The bonus is 25 percent of the winner's score: 173 * 25 / 100 = 43.25, rounded to 43.
    expect(kejadian).toEqual(['mulai Ani,Budi', 'ledak mundur', 'bonus 43 43']);
    expect(S.pushes.find((p) => p.bonus)?.m).toBeCloseTo(-43, 0);
    expect(inti.effects.pendorong.aktor.filter((a) => a.tim === 'bantuan').every((a) => a.pentalan === 3.2)).toBe(true);
    main(4);
    expect(duel.st.momen).toBeNull();
    // The pause of 30 s counts from the end of the last moment, so this start is refused.
    duel.mulaiMomen();
    expect(duel.st.momen).toBeNull();
  });

  it('starts a moment at once when two big gifts meet', () => {
    const { duel, bus, main } = buatAdu();
    bus.ingest('jet', 1, 'Ani');
    // The two gifts may lie at most 2 s apart.
    main(1.5);
    bus.ingest('roket', 1, 'Budi');
    main(0.1);
    expect(duel.st.momen?.kartu).toMatchObject([{ by: 'Budi' }, { by: 'Ani' }]);
  });

  it('shows those whose gifts began it, not who sent a small one right after', () => {
    const { duel, bus, main } = buatAdu();
    bus.ingest('gokartLawan', 1, 'Cici');
    main(0.2);
    bus.ingest('jet', 1, 'Sultan', '', '', 44_999);
    main(0.5);
    bus.ingest('gokartLawan', 1, 'Cici');
    main(0.5);
    bus.ingest('roket', 1, 'Budi');
    main(0.1);
    // The small gift came within ten seconds after a bigger one and so may not replace it on the
    // card.
    expect(duel.st.momen?.kartu).toMatchObject([{ by: 'Budi' }, { by: 'Sultan' }]);
  });

  it('names who gave most of the gifts that came at once, with his own', () => {
    const { duel, bus, main } = buatAdu();
    bus.ingest('jet', 1, 'Cici', '', '', 99);
    bus.ingest('jet', 5, 'Sultan', '', '', 99);
    bus.ingest('roket', 1, 'Budi');
    main(0.1);
    expect(duel.st.momen?.kartu).toMatchObject([{ by: 'Budi' }, { by: 'Sultan', n: 5 }]);
  });

  it('ends in a draw without bonus and without a winner', () => {
    const { duel, main, S } = buatAdu();
    duel.mulaiMomen();
    // Intro and duel take 12.2 s and the result stays for 3.4 s more, so 13 s ends within the
    // result.
    main(13);
    expect(duel.st.momen).toMatchObject({ fase: 'hasil', menang: 'seri', bonus: 0 });
    expect([duel.st.menangRonde, S.pushes]).toEqual([{ maju: 0, mundur: 0 }, []]);
  });
});

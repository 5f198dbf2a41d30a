/*
 * Holds the list of app themes and the sheet in which one is picked. A tap hands the id to
 * pasangTema, and the check mark follows the theme read from the store, so the sheet keeps no
 * choice of its own.
 */
import { Ikon } from '../../icons';
import { pakaiKeadaan, pasangTema } from '../../inti/toko';
import type { Tema } from '../../inti/toko/tema';
import { LembarHp } from '../../kit/hp';
import { geserRadio } from '../../kit/radio';
import { TEKS_HP } from '../../teks/teks-hp';

export interface TemaAplikasi {
  id: Tema;
  nama: string;
  /** Background and accent, as the sample shows them. */
  latar: string;
  aksen: string;
}

/**
 * The first entry is also the fallback for an id that is not listed, so its place matters:
 * namaTemaAplikasi('xyz') gives 'Bara'.
 */
const TEMA_APLIKASI: readonly TemaAplikasi[] = [
  { id: 'bara', nama: 'Bara', latar: '#120F0D', aksen: '#FF7A1A' },
  { id: 'samudra', nama: 'Samudra', latar: '#0C1418', aksen: '#2EC4D6' },
  { id: 'neon', nama: 'Neon', latar: '#0F0D18', aksen: '#C77DFF' },
  { id: 'hutan', nama: 'Hutan', latar: '#0E140F', aksen: '#6BD37A' },
  { id: 'terang', nama: 'Terang', latar: '#F6F2EC', aksen: '#BF4E0A' },
];

export const namaTemaAplikasi = (id: string): string =>
  (TEMA_APLIKASI.find((tema) => tema.id === id) ?? TEMA_APLIKASI[0]).nama;

/** The sheet in which a theme is chosen; each applies at once. */
export function LembarTema({ onTutup }: { onTutup: () => void }) {
  const kini = pakaiKeadaan(({ theme }) => theme);
  // Only one radio takes the Tab key, normally the chosen one. If the stored theme is not in the
  // list, the first takes it; otherwise all would have tabIndex -1 and Tab could not reach the
  // group.
  const adaPilihan = TEMA_APLIKASI.some(({ id }) => id === kini);
  return (
    <LembarHp judul={TEKS_HP.akunTemaJudul} onTutup={onTutup}>
      <div className="hp-pilih-tema" role="radiogroup" aria-label={TEKS_HP.akunTemaJudul} onKeyDown={geserRadio}>
        {TEMA_APLIKASI.map(({ id, nama, latar, aksen }, i) => (
          // biome-ignore lint/a11y/useSemanticElements: a native radio cannot hold the sample.
          <button
            key={id}
            type="button"
            role="radio"
            aria-checked={id === kini}
            tabIndex={id === kini || (!adaPilihan && i === 0) ? 0 : -1}
            onClick={() => pasangTema(id)}
          >
            <i style={{ background: `linear-gradient(135deg, ${latar} 55%, ${aksen} 55%)` }} />
            <b>{nama}</b>
            {id === kini && <Ikon name="cek" size={20} />}
          </button>
        ))}
      </div>
      <p className="redup">{TEKS_HP.akunTemaIsi}</p>
    </LembarHp>
  );
}

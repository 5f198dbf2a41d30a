import { katalogLomba } from '../kualibelanga/aksi';

/** The action catalogue of the long-boat race. */
export const AKSI = katalogLomba({
  maju: ['Serindit Hinggap', 'Onjai Mantul', 'Mesin Pompong Telolet', 'Gajah Bersin', 'Ombak Bono'],
  mundur: ['Patin Nyasar', 'Bebek Nyebrang', 'Jala Nelayan', 'Barisan Buaya', 'Harimau Si Belang'],
});

export { RENTANG } from '../kualibelanga/aksi';

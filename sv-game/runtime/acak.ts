export { type Acak, buatAcak } from '../shared/acak';

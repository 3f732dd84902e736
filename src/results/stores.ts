import { addStores } from '@/app/lib/stores';
import { commonRecord } from './draws/commonRecordStore';
import { digitalDetail } from './draws/digitalDetailStore';
import { result } from './resultStore';
import { sportDetail } from './sports/sportDetailStore';

export const resultStores = addStores({ result, commonRecord, digitalDetail, sportDetail });

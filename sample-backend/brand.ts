import { readFileSync } from 'node:fs';
import { join } from 'node:path';

type Brand = { community_id: string; app_name: string; created_by: string };

export const brand: Brand = JSON.parse(readFileSync(join(__dirname, '../brands/sample/brand.json'), 'utf8')).defaults;

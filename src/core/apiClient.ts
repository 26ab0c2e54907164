/*
 * Creates the API client that all importers of this module share.
 */
import { ApiClient } from '@/network/ApiClient';
import { API_BASE_URL } from '@/platform/config';

export const apiClient = new ApiClient({ baseURL: API_BASE_URL });

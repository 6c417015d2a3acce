import { ApiClient } from '../../../core/api/ApiClient';
import { rejectEmptyAnswer } from '../../../core/api/rejectEmptyAnswer';
import { get, load } from '../../../core/api/request';
import { pathPart } from '../../../core/api/urlParts';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { ReturnResult } from '../../../core/common/types/Order';

export interface DocumentRequest {
  /** Of the return. */
  id: Identifier;
  /** Of Android's download notification. */
  fileTitle: string;
  /** The folder below the platform's own, beginning with "/". */
  filePath: string;
  /** Without ".pdf". */
  filename: string;
}

function download(kind: string, { id, fileTitle, filePath, filename }: DocumentRequest) {
  const path = `returns/${pathPart(id)}/${kind}`;
  const send = () =>
    new Promise<string>((resolve, reject) => {
      const url = ApiClient.buildAPIUrl() + path;
      ApiClient.downloadPdfFile(url, resolve, reject, fileTitle, filePath, filename);
    });
  return load(send);
}

/** The documents give the path of the saved file. */
export const ReturnService = {
  loadReturn: ({ id }: { id: Identifier }) =>
    get<ReturnResult>('returns/' + pathPart(id)).then(rejectEmptyAnswer),
  getReturnAirwayBill: (request: DocumentRequest) => download('airwaybill', request),
  getReturnInvoice: (request: DocumentRequest) => download('invoice', request),
};

/*
 * Tests how a return's documents are downloaded, found again and opened, and what the member is
 * told when that fails. The file functions are replaced by a set of paths in memory, while the
 * store comes from `createTestStore`. `create` checks the permission before it hands out `open`,
 * as the page must, and `open` also runs the timers behind which the viewer waits.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import type { ReturnResult } from '../../../core/common/types/Order';
import { downloadFile, openFile } from '../../../core/platform/fileDownload';
import { createTestStore } from '../../../core/testing/createTestStore';
import { ReturnDocuments } from './ReturnDocuments';

/**
 * Jest lifts `jest.mock` above these lines and lets its factory use outside variables only if
 * their names begin with "mock".
 */
const mockFiles = new Set<string>();
let mockStatus = 200;

jest.mock('../../../core/platform/fileDownload', () => ({
  getDocumentPath: async (folder: string, name: string) => `${folder}/${name}`,
  fileExists: async (path: string) => mockFiles.has(path),
  removeFile: async (path: string) => mockFiles.delete(path),
  openFile: jest.fn(),
  downloadFile: jest.fn(async ({ path }: { path: string }) => {
    // The file is there after a download, so a second `open` finds it through `fileExists`.
    mockFiles.add(path);
    return { status: mockStatus };
  }),
}));
// The viewer opens from a timeout, which would otherwise fire after the expectations.
jest.useFakeTimers();

beforeEach(() => {
  // Takes back the platform and permission that `runOnAndroid` puts in place; the next line
  // empties the recorded calls, which the tests count.
  jest.restoreAllMocks();
  jest.clearAllMocks();
  mockFiles.clear();
  mockStatus = 200;
});

async function create(result: ReturnResult = { Id: 5, ReferenceNumber: 'RTN77' }) {
  const listener = {
    onDownloading: jest.fn(),
    onRefused: jest.fn(),
    onFailure: jest.fn(),
    isOnTop: jest.fn(() => true),
  };
  const documents = new ReturnDocuments(result, createTestStore().dispatch, listener);
  await documents.checkPermission();
  const open = async () => {
    await documents.open('invoice');
    jest.runAllTimers();
  };
  return { open, ...listener };
}

/**
 * Refuses the permission for good, both when it is checked and when it is asked for, so a download
 * can happen only if the code goes ahead without it.
 */
function runOnAndroid(version: number) {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
}

// "RTN/../../a-b_1" loses "RTN", then its slashes and dots, which leaves "a-b_1". "RTN.." leaves
// nothing, so the id 5 steps in, and a return with neither gets "0".
test.each([
  [{ Id: 5, ReferenceNumber: 'RTN77' }, '77'],
  [{ Id: 5, ReferenceNumber: 'RTN/../../a-b_1' }, 'a-b_1'],
  [{ Id: 5, ReferenceNumber: 'RTN..' }, '5'],
  [{}, '0'],
])('the invoice of %j is fetched once, into the folder %s', async (result, folder) => {
  const { open } = await create(result);
  await open();
  await open();
  const opening = [`/ReturnAwbAndInvoice/${folder}/invoice.pdf`, 'application/pdf'];
  // Two openings but a single download: the second one comes from the saved file.
  expect(jest.mocked(openFile).mock.calls).toEqual([opening, opening]);
  expect(downloadFile).toHaveBeenCalledTimes(1);
});

test('a refused download says so, ends its spinner and opens nothing', async () => {
  mockStatus = 404;
  const { open, onFailure, onDownloading } = await create();
  await open();
  expect(onFailure).toHaveBeenCalledWith(expect.stringContaining('Downloaded data invalid'));
  expect(onDownloading).toHaveBeenLastCalledWith(false);
  expect(openFile).not.toHaveBeenCalled();
});

// The second row expects no call at all, since a lost connection isn't this listener's to report.
test.each([
  ['No space left on device', [[expect.stringContaining('something is wrong')]]],
  ['Network request failed', []],
])('a download that ends with "%s" is told once, here or by the shell', async (message, calls) => {
  jest.mocked(downloadFile).mockRejectedValueOnce(new Error(message));
  const { open, onFailure } = await create();
  await open();
  expect(onFailure.mock.calls).toEqual(calls);
});

test('a document that comes after the member has left the page is not opened', async () => {
  const { open, isOnTop } = await create();
  // Changed after the permission check and before the download, so the file is still fetched and
  // only the viewer stays shut.
  isOnTop.mockReturnValue(false);
  await open();
  expect(openFile).not.toHaveBeenCalled();
});

test('a current Android downloads without the permission that it never grants', async () => {
  runOnAndroid(34);
  await (await create()).open();
  expect(downloadFile).toHaveBeenCalledWith(expect.objectContaining({ title: '77-invoice' }));
});

test('an older Android is asked, and once it blocks the member is told', async () => {
  runOnAndroid(28);
  const { open, onRefused } = await create();
  // The first press asks and learns that the permission is blocked, without telling the listener.
  // The second press finds it blocked and reports it, hence a single call.
  await open();
  await open();
  expect(onRefused.mock.calls).toEqual([['blocked']]);
  expect(downloadFile).not.toHaveBeenCalled();
});

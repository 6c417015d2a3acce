/*
 * Checks when SearchBox accepts a text from outside and when it swaps its field for its title. The
 * first test drives the box through a small page that owns the text and the reset flag; the second
 * uses the box alone and follows focus, typing, clearing and blur.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Component } from 'react';
import { SearchBox } from './SearchBox';

/** A search page: it empties the box through the reset, and ends the reset when told to. */
class SearchPage extends Component<object, { text: string; isReset: boolean }> {
  override state = { text: 'tote', isReset: false };
  /**
   * Lowering the flag matters: while it is up, the page's text replaces the box's own before every
   * render.
   */
  finishReset = jest.fn(() => this.setState({ isReset: false }));

  override render() {
    return (
      <SearchBox
        autoFocus
        placeholder="Find"
        searchText={this.state.text}
        isResetSearch={this.state.isReset}
        finishReset={this.finishReset}
      />
    );
  }
}

it('takes over a new text only while it is being reset', () => {
  render(<SearchPage />);
  const page = screen.UNSAFE_getByType(SearchPage).instance as SearchPage;
  const getText = () => screen.getByPlaceholderText('Find').props.value;

  // The text changes without the flag, so the box keeps what it started with.
  act(() => page.setState({ text: 'clutch' }));
  expect(getText()).toBe('tote');
  expect(page.finishReset).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByPlaceholderText('Find'), 'totes');
  expect(getText()).toBe('totes');

  // Text and flag change together. The box shows the empty text, then calls `finishReset`; the
  // update that follows has the flag down, so there is no second call.
  act(() => page.setState({ text: '', isReset: true }));
  expect(getText()).toBe('');
  expect(page.finishReset).toHaveBeenCalledTimes(1);

  fireEvent.changeText(screen.getByPlaceholderText('Find'), 'belt');
  expect(getText()).toBe('belt');
});

it('goes back to its title when an empty field loses the focus', () => {
  const updateSearchText = jest.fn();
  const onFocus = jest.fn();
  render(
    <SearchBox
      emptyTitle="Designers"
      placeholder="Find"
      updateSearchText={updateSearchText}
      onFocus={onFocus}
    />,
  );
  fireEvent.press(screen.getByText('Designers'));
  expect(onFocus).toHaveBeenCalledTimes(1);

  const field = screen.getByPlaceholderText('Find');
  // Focused by a call while it mounts, a field on Android can be left without its keyboard.
  expect(field.props.autoFocus).toBe(true);
  // Clearing reports an empty text like any other change. The title stays away, since the field
  // still counts as being edited until the blur below.
  fireEvent.changeText(field, 'mai');
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(updateSearchText.mock.calls).toEqual([['mai'], ['']]);
  expect(screen.queryByText('Designers')).toBeNull();

  fireEvent(field, 'blur');
  expect(screen.getByText('Designers')).toBeTruthy();
});

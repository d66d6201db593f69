/*
 * Toggles the password between masked and readable, and swaps the two marks to match: unmasking
 * brings up hideMark.
 */
#include "account/desktop/PasswordFormPanel.h"

void PasswordFormPanel::TogglePasswordVisibility() {
  const bool isShown = passwordInput->IsMasked();
  passwordInput->SetMasked(!isShown);
  showMark->SetActive(!isShown);
  hideMark->SetActive(isShown);
}

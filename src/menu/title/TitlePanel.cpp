/*
 * Drives the background during startup: it waits for level loading before it updates the version
 * labels, clears space for the sign-in, and shows loading progress. The bar's delayed appearance
 * is a routine kept in `loading`, so that it can be cancelled.
 */
#include "menu/title/TitlePanel.h"

#include "core/app/JexSceneManager.h"
#include "engine/object/Clock.h"

PANEL(CreateTitlePanel, TitlePanel, "TitlePanel", FixedSize)

void TitlePanel::Enabled() { StartRoutine(WaitForScene()); }
Routine TitlePanel::WaitForScene() {
  while (JexSceneManager::IsLevelLoading()) co_await NextFrame();
  VersionDisplay(true);
}

void TitlePanel::Show() {
  dropShadowParent->SetActive(false);
  licenceParent->SetActive(false);
  VersionDisplay(false);
  playTween->group = logoFadeOutTweenGroup;
  playTween->resetOnPlay = false;
  playTween->Play();
}

void TitlePanel::VersionDisplay(bool enabled) {
  // The labels passed here are optional parts, so each of them may be null.
  const auto hide = [](Label* label) {
    if (label) label->gameObject->SetActive(false);
  };
  hide(versionNumberLabel);
  if (enabled) return;
  hide(engineVersionLabel);
  hide(bundleIdentifierLabel);
  hide(resolutionLabel);
  hide(workspaceLabel);
}

void TitlePanel::ShowLoading(float progress) {
  loadingBar->SetValue(progress);
  if (progress < 1) {
    // Further calls keep the wait that was already started, so the delay counts from the first
    // progress below 1.
    if (!loading) loading = StartRoutine(RevealLoading());
  } else {
    // Loading that ends during the delay cancels it; otherwise the bar would appear after
    // everything is done.
    if (loading) std::exchange(loading, nullptr)->Stop();
    loadingBar->gameObject->SetActive(false);
  }
}
Routine TitlePanel::RevealLoading() {
  constexpr double shortWait = 0.5;
  co_await Seconds(shortWait);
  loadingBar->gameObject->SetActive(true);
}

Routine TitlePanel::FadeCopyright(float seconds) {
  const float from = copyright->Alpha();
  const double start = Clock::Time();
  for (float passed = 0; passed < seconds;) {
    co_await EndOfFrame();
    passed = std::min(float(Clock::Time() - start), seconds);
    // Scales down from the alpha at the start: from 0.8, one second of two gives 0.8 - 1 * 0.8 / 2
    // = 0.4. If `seconds` is 0 the loop is never entered, so nothing is divided by zero.
    copyright->SetAlpha(from - passed * from / seconds);
  }
}

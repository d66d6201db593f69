#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// The screen behind the whole start: it stays until a game or the main menu takes its place.
class TitlePanel final : public BasePanel {
 public:
  void Show();  // makes room for signing in: without the small print, and the logo fades out
  void ShowLogo(bool on) { playTween->gameObject->SetActive(on); }
  void VersionDisplay(bool enabled);
  void ShowLoading(float progress);  // 0 to 1; gone with the last file. What is there at once shows nothing
  Routine FadeCopyright(float seconds);

 private:
  void Enabled() override;
  Routine WaitForScene();
  Routine RevealLoading();

  Part<GameObject> dropShadowParent{this, "dropShadowParent"};
  Part<GameObject> licenceParent{this, "licenceParent"};
  Part<Label> copyright{this, "copyright"};
  Part<ProgressBar> loadingBar{this, "loadingBar"};
  Part<Label> versionNumberLabel{this, "versionNumberLabel", Optional};
  Part<Label> engineVersionLabel{this, "engineVersionLabel", Optional};
  Part<Label> bundleIdentifierLabel{this, "bundleIdentifierLabel", Optional};
  Part<Label> resolutionLabel{this, "resolutionLabel", Optional};
  Part<Label> workspaceLabel{this, "workspaceLabel", Optional};
  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int logoFadeOutTweenGroup = -20;
  Ref<::Run> loading;
};

Ref<TitlePanel> CreateTitlePanel();

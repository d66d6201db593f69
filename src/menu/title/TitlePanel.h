#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Background during startup, until a game or the main menu replaces it.
class TitlePanel final : public BasePanel {
 public:
  void Show();  // makes room for the sign-in: hides the copyright text and fades out the logo
  void ShowLogo(bool on) { playTween->gameObject->SetActive(on); }
  void VersionDisplay(bool enabled);
  void ShowLoading(float progress);  // 0 to 1; the bar is hidden at 1, and appears only after half a second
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

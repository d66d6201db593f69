#pragma once
#include "avatar/menu/AvatarDisplayPanel.h"
#include "core/commands/TypedBaseCommand.h"

// Owns the only picture of the player's figure, drawn over the current screen. The command is never run: screens place,
// show and hide the picture. It lives as long as its parent.
class AvatarDisplayCommand final : public TypedBaseCommand<AvatarDisplayCommand> {
 public:
  using DisplayScreen = AvatarDisplayPanel::DisplayScreen;

  static inline ProcessWide<Weak<AvatarDisplayCommand>> instance;
  static Ref<AvatarDisplayCommand> Create(BaseCommand* parent);  // returns the existing one, if any

  void SetDisplayScreen(DisplayScreen screen, bool show);
  void ReconnectRenderTexture() { StartRoutine(ConnectAtEndOfFrame()); }
  void ShowDisplay() { displayPanel->Hide(false); }
  void HideDisplay() { displayPanel->Hide(true); }
  bool IsShowing() const { return displayPanel->IsShowing(); }
  BasePanel* Panel() const { return displayPanel; }

  void SetAlpha(float alpha) { displayPanel->SetAlpha(alpha); }
  void ResetAlpha() { SetAlpha(1); }
  void FadeInImmediate() { SetAlpha(1); }
  void FadeOutImmediate() { SetAlpha(0); }
  // Run in the background, and can be awaited.
  Ref<::Run> FadeIn() { return StartRoutine(displayPanel->FadeIn()); }
  Ref<::Run> FadeOut() { return StartRoutine(displayPanel->FadeOut()); }

  void TweenTranslate(const Vector3& offset, float time) { displayPanel->TweenTranslate(offset, time); }
  void TweenTranslateToDefaultPosition(float time) { displayPanel->TweenTranslateToDefaultPosition(time); }

 private:
  void OnRun() override;
  void OnAvatarLoaded(bool isLoading);
  Routine ConnectAtEndOfFrame();

  Ref<AvatarDisplayPanel> displayPanel;
};

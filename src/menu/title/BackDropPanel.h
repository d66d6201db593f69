#pragma once
#include "engine/ui/TextureWidget.h"
#include "ui/BasePanel.h"

class TitlePanel;

// The usual picture behind the menus.
class BackDropPanel final : public BasePanel {
 public:
  Part<TextureWidget> picture{this, "picture"};
};

// Seasonal picture on top of the usual one. Invisible until it is faded in.
class BackDropFadePanel final : public BasePanel {
 public:
  Part<TextureWidget> picture{this, "picture"};
  float fadeTime = 0, fadeDelay = 0;  // seconds
  Event<void()> onFadeComplete;

  void StartFade(TitlePanel* titlePanel, bool on, bool useDelay);
  bool IsFadedOut() const { return isFadedOut; }
  bool IsFading() const { return isFading; }
  bool IsFadingOn() const { return isFadingOn; }  // the direction of the last fade

 private:
  void Created() override;
  Routine Fade(Ref<TitlePanel> titlePanel, bool on, float delay);

  bool isFadedOut = true, isFading = false, isFadingOn = false;
  Ref<::Run> fading;
};

// Plain colour that covers both pictures.
class BackdropCoverPanel final : public BasePanel {
 public:
  void Init(const Color& backColor) { background->SetColor(backColor); }
  const Color& BackgroundColor() const { return background->Color(); }

 private:
  Part<Widget> background{this, "background"};
};

Ref<BackDropPanel> CreateBackDropPanel();
Ref<BackDropFadePanel> CreateBackDropFadePanel();
Ref<BackdropCoverPanel> CreateBackdropCoverPanel();

#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/title/BackdropAssetConfig.h"

class BackDropFadePanel;
class BackDropPanel;
class TitlePanel;
class WWWWrapper;

// The picture behind the menus, and the one that lies over it while its season lasts. Stays from screen to screen;
// games destroy it when they begin.
class BackDropCommand final : public TypedBaseCommand<BackDropCommand> {
 public:
  // The one there is, unless a new one is wanted. The title panel's small print fades with the picture.
  static BackDropCommand* CreateAndRun(const Ref<TitlePanel>& titlePanel, bool forceNewInstance);
  static BackDropCommand* Instance();
  static void DestroyInstance();
  static void SetDimmed(bool isDimmed);  // behind lists and forms, where the course would flicker between the rows

  // Once the seasonal picture is there. While fade-ins aren't allowed, only fading out works.
  void FadeBackdropFadePanel(bool on, bool useDelay);
  void DisableFadeIns();  // and fades it out
  void AllowFadeIns() { allowFadeIns = true; }

  static std::string ExpandImpressionTrackingUrl(const std::string& url);

 private:
  void OnRun() override;  // goes on while suspended, and never ends by itself
  void Destroyed() override;
  Routine ShowBackdrops();
  Routine LoadAlternate();
  Routine Fade(bool on, bool useDelay);
  void OnFadeComplete();
  void Tint();
  Routine TrackImpression(std::string url);

  Ref<BackDropPanel> backDropPanel;
  Ref<BackDropFadePanel> fadePanel;
  Ref<TitlePanel> titlePanel;
  BackdropAssetConfig::BackdropAsset asset;  // the one of now
  bool isAlternateKnown = false, allowFadeIns = true, isDimmed = false;
  std::vector<Ref<WWWWrapper>> impressionTrackingRequests;
};

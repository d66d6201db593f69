#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/title/BackdropAssetConfig.h"

class BackDropFadePanel;
class BackDropPanel;
class TitlePanel;
class WWWWrapper;

// The background picture of the menus, with a seasonal picture on top if one is scheduled. It stays when screens
// change, and is destroyed when a game begins.
class BackDropCommand final : public TypedBaseCommand<BackDropCommand> {
 public:
  // Returns the existing instance unless `forceNewInstance` is set. The title panel's copyright fades with the picture.
  static BackDropCommand* CreateAndRun(const Ref<TitlePanel>& titlePanel, bool forceNewInstance);
  static BackDropCommand* Instance();
  static void DestroyInstance();
  static void SetDimmed(bool isDimmed);  // for lists and forms, where the picture would distract between the rows

  // Fades the seasonal picture once it is loaded. Fading in is ignored after DisableFadeIns().
  void FadeBackdropFadePanel(bool on, bool useDelay);
  void DisableFadeIns();  // also fades it out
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
  BackdropAssetConfig::BackdropAsset asset;  // currently scheduled
  bool isAlternateKnown = false, allowFadeIns = true, isDimmed = false;
  std::vector<Ref<WWWWrapper>> impressionTrackingRequests;
};

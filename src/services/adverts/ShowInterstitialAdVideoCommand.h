#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "services/VideoAdProvider.h"

class IVideoAdProvider;
class PrePostVideoPanel;

// Plays an advert between two screens. Without one to play it ends quietly.
class ShowInterstitialAdVideoCommand final : public TypedBaseCommand<ShowInterstitialAdVideoCommand> {
 public:
  static Ref<ShowInterstitialAdVideoCommand> Create(BaseCommand* parent, InterstitialAdVideoPlacement placement);
  static void Prepare(InterstitialAdVideoPlacement placement);  // The video loads long before it is due.

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Play(Ref<IVideoAdProvider> provider);  // It answers whether a video was shown.
  void ReportNoVideo(const std::vector<Ref<IVideoAdProvider>>& providers) const;

  InterstitialAdVideoPlacement placement = InterstitialAdVideoPlacement::LoadGame;
  Ref<PrePostVideoPanel> backgroundPanel;
  double backgroundPanelTimer = 0;  // Before this real time the background doesn't give way to a video.
};

#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "services/VideoAdProvider.h"

class IVideoAdProvider;
class PrePostVideoPanel;

// Plays an advert between two screens. Does nothing if no advert is available.
class ShowInterstitialAdVideoCommand final : public TypedBaseCommand<ShowInterstitialAdVideoCommand> {
 public:
  static Ref<ShowInterstitialAdVideoCommand> Create(BaseCommand* parent, InterstitialAdVideoPlacement placement);
  static void Prepare(InterstitialAdVideoPlacement placement);  // starts loading the video early

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Play(Ref<IVideoAdProvider> provider);  // returns whether a video was shown
  void ReportNoVideo(const std::vector<Ref<IVideoAdProvider>>& providers) const;

  InterstitialAdVideoPlacement placement = InterstitialAdVideoPlacement::LoadGame;
  Ref<PrePostVideoPanel> backgroundPanel;
  double backgroundPanelTimer = 0;  // real time until which the background must stay
};

/*
 * Logs an event, opens a panel, loops a heartbeat sound and vibrates once as soon as the component
 * is added. FadeAndDestroy later fades the sound before it stops it and removes the panel.
 */
#include "play/shot/flight/HeartBeat.h"

#include "core/util/JexUtilities.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "play/shot/flight/HeartBeatPanel.h"
#include "services/EventLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"

PANEL(CreateHeartBeatPanel, HeartBeatPanel, "HeartbeatFXPanel", FixedSize)

void HeartBeat::Created() {
  EventLogic::LogEvent("CloseShotPulse", "PlayerEvent", "ShotTracking",
                       GameLogic::IsCoinGame() ? "Coin" : NameOf(GameLogic::Game().gameType),
                       OptionsLogic::Options().vibrationEnabled.Get() ? 1 : 0);
  heartBeatPanel = Own(CreateHeartBeatPanel());
  heartbeatSource = gameObject->Add<SoundSource>();
  heartbeatSource->SetClip(SoundClip::Load("Audio/Game/Ambient/Heartbeat"));
  heartbeatSource->SetLooping(true);
  heartbeatSource->Play();
  JexUtilities::Vibrate();
}

Routine HeartBeat::FadeAndDestroy() {
  const SoundClip* clip = heartbeatSource->Clip();
  // A missing or empty clip gives no usable rate, and a silent source has nothing to fade; both go
  // straight to the stop.
  if (clip && clip->Length() > 0 && heartbeatSource->Volume() > 0) {
    const double fallPerSecond = clip->Length();  // the longer the clip, the faster its volume falls
    // At volume 1, a clip of 2 seconds fades in 0.5 seconds.
    const double seconds = heartbeatSource->Volume() / fallPerSecond;
    heartbeatSource->FadeTo(0, seconds);
    co_await Seconds(seconds);
  }
  heartbeatSource->Stop();
  heartBeatPanel->Destroy();
}

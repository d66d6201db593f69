#include <fstream>
#include <gmock/gmock.h>
#include <iterator>

#include "Paths.h"
#include "core/commands/BaseCommand.h"
#include "engine/files/Resources.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/UiInput.h"
#include "options/sound/MusicCommand.h"
#include "play/shot/ShotResult.h"
#include "play/sound/SoundLogicPlay.h"
#include "play/world/HoleDef.h"
#include "play/world/SurfaceDef.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/options/OptionsLogic.h"
#include "ui/sound/ButtonSounds.h"
#include "ui/sound/SoundLogic.h"

namespace {
using EventType = SoundLogic::EventType;

struct Sounds : testing::Test {
  World world;
  std::vector<std::string> warnings;
  Ref<GameObject> ball = GameObject::Create("ball");
  Ref<SoundSource> source = ball->Add<SoundSource>();

  Sounds() {
    OnLogLine().Add(world.Root(), [this](const LogLine& line) {
      if (line.level >= LogLevel::Warning) warnings.push_back(line.text);
    });
    std::ifstream file(sourceFolder / "sample/tablet/Sound.xml");
    const std::string text(std::istreambuf_iterator<char>(file), {});
    *SoundConfig::instance = std::make_shared<const SoundConfig>(ParseXml<SoundConfig>(text));
  }
  // Returns whether the ball is making a sound, and stops the sound.
  bool Sounding() {
    const bool sounds = source->IsPlaying();
    source->Stop();
    return sounds;
  }
};
}  // namespace

TEST_F(Sounds, ExistForEveryEvent) {
  int events = 0;
  for (const auto& skin : (*SoundConfig::instance)->soundSkins) {
    for (const auto& event : skin.soundEvents) {
      if (event.assetId.empty()) continue;  // silent on purpose
      const std::string path = SoundLogic::GetSoundResourcePath(skin.soundEventType, event.id);
      EXPECT_TRUE(Resources::FindPath(path, Resources::Kind::Sound)) << event.id << ": " << path;
      ++events;
    }
  }
  EXPECT_GT(events, 100);
  for (const auto& voice : (*SoundConfig::instance)->soundVoiceEvents.voiceAssets) {
    for (const auto& clip : voice.classIds) {
      EXPECT_TRUE(Resources::FindPath("Audio/Game/VoiceOver/" + clip, Resources::Kind::Sound)) << clip;
    }
    EXPECT_TRUE(voice.ContainsTier(Tier::Hack) && voice.ContainsTier(Tier::TourChampion)) << voice.id;
  }
  EXPECT_THAT(warnings, testing::IsEmpty());
  EXPECT_EQ(SoundLogic::GetSoundResourcePath(EventType::GUI, "Ball_Cup"), "")
      << "an event of another type should not be found";
  EXPECT_THAT(warnings, testing::ElementsAre("Failed to find sound event: Ball_Cup"));
}

TEST_F(Sounds, SwingSoundDependsOnClubLieAndAccuracy) {
  SurfaceDef tee, grass;
  tee.id = tee.surfaceGameParams.surfaceClass = "Tee";
  grass.id = grass.surfaceGameParams.surfaceClass = "Rough";
  SurfaceDefRepository::Replace({tee, grass});
  const auto addClub = [](const char* id, const char* hitAudio) {
    const auto club = std::make_shared<ClubDef>();
    club->id = id;
    club->displayClass = "Driver";
    club->clubParams.hitAudio = hitAudio;
    EquipmentDefRepository::Add(club);
  };
  addClub("plain", "");
  addClub("loud", "Bang");
  const auto hearts = std::make_shared<BallSetDef>();
  hearts->id = "hearts";
  hearts->ballParams.trailColor = "Heart";
  EquipmentDefRepository::Add(hearts);

  using Region = AccuracyRegion;
  const struct {
    const char *club, *ball, *surface;
    float power;
    Region region;
    SwingType swing;
    const char* event;
  } cases[] = {
      {"plain", "", "Tee", 91, Region::SweetRight, SwingType::Full, "Driver_Tee_Full_Sweet"},
      {"plain", "", "Rough", 90, Region::AccurateLeft, SwingType::Full, "Driver_Fairway_Med_Accurate"},
      {"plain", "", "Rough", 50, Region::MissLeft, SwingType::Full, "Driver_Fairway_Light_Miss"},
      {"plain", "", "Tee", 100, Region::Center, SwingType::Putt, "Putter_Green"},
      {"loud", "", "Tee", 100, Region::Center, SwingType::Putt, "Bang"},
      {"loud", "", "Tee", 100, Region::AccurateLeft, SwingType::Full, "Driver_Tee_Full_Accurate"},
      {"loud", "hearts", "Tee", 100, Region::Center, SwingType::Full, "HEART_Jex_Driver_Tee"},
  };
  for (const auto& one : cases) {
    ShotParameters shot;
    shot.clubId = one.club;
    shot.ballSetId = one.ball;
    shot.startSurfaceId = one.surface;
    shot.power = one.power;
    shot.accuracyRegion = one.region;
    shot.swingType = one.swing;
    EXPECT_EQ(SoundLogic::ResolveNormalSwingAudio(shot), one.event);
  }
}

TEST_F(Sounds, BallSoundsPlayAtTheBall) {
  HoleDef hole;
  hole.collisionResponses = {{4, "Ball_Tree"}, {5, ""}};
  const auto hits = [&](int response) {
    SoundLogic::PlayCollisionAudio(hole, response, ball);
    return Sounding();
  };
  EXPECT_TRUE(hits(SoundLogic::PinCollisionResponseId));
  EXPECT_TRUE(hits(4));
  EXPECT_FALSE(hits(5));
  EXPECT_FALSE(hits(6));

  const auto shot = std::make_shared<ShotParameters>();
  shot->swingType = SwingType::Putt;
  ShotResult result;
  result.shotParameters = shot;
  SoundLogic::PlayNormalSwingAudio(result, ball);
  EXPECT_TRUE(Sounding());
  EXPECT_THAT(warnings, testing::IsEmpty());
  result.trailEffectOverride = "Confetti";
  SoundLogic::PlayNormalSwingAudio(result, ball);
  EXPECT_TRUE(Sounding());
  EXPECT_THAT(warnings, testing::ElementsAre("Unable to find ball trail override for sound fx: Confetti"));
}

TEST_F(Sounds, ButtonsPlayASound) {
  world.Root()->Add<ButtonSounds>();
  const auto sounding = [&] {
    const GameObject* speaker = world.Root()->FindByName("Interface sounds");
    return speaker && speaker->Find<SoundSource>()->IsPlaying();
  };
  const auto button = GameObject::Create("button");
  UiInput::Click(button);
  EXPECT_FALSE(sounding());
  button->Add<Button>();
  UiInput::Click(button);
  EXPECT_TRUE(sounding());
}

namespace {
struct Music : testing::Test {
  using Mode = MusicCommand::MusicMode;
  World world;
  MusicCommand* music = nullptr;
  SoundSource* source = nullptr;

  Music() {
    BaseCommand::Init();
    music = MusicCommand::Create();
    source = music->gameObject->Find<SoundSource>();
  }
  ~Music() override { EXPECT_EQ(world.Errors(), 0); }
  void Pass(double seconds) {
    for (double left = seconds; left > 0; left -= 0.1) world.Step(0.1);
  }
};
}  // namespace

TEST_F(Music, FadesInAndBetweenTracks) {
  EXPECT_EQ(MusicCommand::Create(), music);
  OptionsLogic::Options().musicVolume.Set(0.8F);
  Pass(2);
  EXPECT_TRUE(music->IsPlaying());
  EXPECT_GT(source->Volume(), 0.2F);
  EXPECT_LT(source->Volume(), 0.6F);
  Pass(3);
  EXPECT_FLOAT_EQ(source->Volume(), 0.8F);

  const SoundClip* menus = source->Clip();
  music->StopAndFadeMusic(Mode::VelMora);
  Pass(2);
  EXPECT_TRUE(music->IsProcessingFadeOut());
  EXPECT_LT(source->Volume(), 0.6F);
  music->PlayMusic(Mode::UI);  // ignored, because the change has begun
  Pass(7);
  EXPECT_NE(source->Clip(), menus);
  EXPECT_FLOAT_EQ(source->Volume(), 0.8F);

  music->StopMusic();
  Pass(5);
  EXPECT_FALSE(music->IsPlaying());
  OptionsLogic::Options().musicVolume.Set(0);
  music->PlayMusic(Mode::UI);
  Pass(5);
  EXPECT_TRUE(music->IsPlaying()) << "music should keep playing at volume 0";
}

TEST_F(Music, PlaysAgainAfterBeingStoppedDuringAFade) {
  Pass(5);
  music->StopAndFadeMusic(Mode::VelMora);
  Pass(1);
  music->EndMusic();
  EXPECT_FALSE(music->IsPlaying());
  Pass(5);
  EXPECT_FALSE(music->IsPlaying());
  music->PlayMusic(Mode::UI);
  EXPECT_TRUE(music->IsPlaying());

  auto& option = OptionsLogic::Options().musicEnabled;
  const auto playsAfterSwitchingOffAndOn = [&] {
    option.Set(false);
    music->FollowOption();
    EXPECT_FALSE(music->IsPlaying());
    option.Set(true);
    music->FollowOption();
    return music->IsPlaying();
  };
  EXPECT_TRUE(playsAfterSwitchingOffAndOn());
  music->StopMusic();
  Pass(5);
  EXPECT_FALSE(playsAfterSwitchingOffAndOn()) << "the option should not restart stopped music";
  option.Set(false);
  music->PlayMusic(Mode::UI);
  EXPECT_FALSE(music->IsPlaying());
}

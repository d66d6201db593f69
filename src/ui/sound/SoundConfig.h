#pragma once
#include <memory>

#include "core/terms/Tier.h"
#include "engine/data/XmlFields.h"
#include "engine/object/ProcessWide.h"

// Maps events of the game to sounds: "Sound.xml". An event names an asset, and an asset has several clips, one of which
// is chosen at random.
struct SoundConfig {
  static constexpr const char* XmlName = "sounds";
  NESTED_ENUM(SoundEventType, Swing, Ball, Velmora, GUI)

  struct SoundAsset {
    std::string id;
    std::vector<std::string> classIds;  // the clips
    void Fields(XmlFields& f);
  };
  struct SoundAssetGroup {
    std::string resourcePath;  // prefix of the clips' names
    std::vector<SoundAsset> soundAssets;
    void Fields(XmlFields& f);
  };
  struct SoundEvent {
    std::string id, assetId;
    void Fields(XmlFields& f);
  };
  struct SoundSkin {
    SoundEventType soundEventType = SoundEventType::Swing;
    std::vector<SoundEvent> soundEvents;
    void Fields(XmlFields& f);
  };
  struct VoiceAsset {
    std::string id;
    float chances = 0;  // from 0 to 1
    std::vector<std::string> classIds, tierIds;
    bool ContainsTier(Tier tier) const;
    void Fields(XmlFields& f);
  };
  struct SoundVoiceOver {
    bool forcePlay = false;  // always plays, regardless of `chances`
    std::vector<VoiceAsset> voiceAssets;
    void Fields(XmlFields& f);
  };

  std::vector<SoundAssetGroup> soundAssetGroups;
  std::vector<SoundSkin> soundSkins;
  SoundVoiceOver soundVoiceEvents;

  const SoundSkin* FindSoundSkin(SoundEventType type) const;
  const SoundEvent* FindSoundEvent(SoundEventType type, std::string_view eventId) const;
  const VoiceAsset* FindVoiceEvent(Tier tier, std::string_view eventId) const;
  void Fields(XmlFields& f);

  static inline ProcessWide<std::shared_ptr<const SoundConfig>> instance;  // null until loaded
};

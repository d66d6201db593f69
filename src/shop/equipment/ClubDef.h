#pragma once
#include <map>
#include <memory>

#include "shop/equipment/EquipmentDef.h"

struct EngineClubAssetDef;

struct ClubDef : EquipmentDef {
  struct ClubSelectorDisplay : IconDisplay {
    std::string name, buttonLabel;
    void Fields(XmlFields& f);
  };
  struct InventoryDisplay : IconDisplay {
    std::string subSetDefId;  // the set that the club belongs to
    std::string subSetIconUrl, subSetIconClassId, trajectory;
    float precision = 0, forgiveness = 0, shaping = 0, spin = 0, meterSpeed = 0, balance = 0;
    std::string modelName, name, label;
    void Fields(XmlFields& f);
  };
  // Parameters of the swing
  struct ClubParams {
    std::int32_t accuracyMax = 0, accuracyMin = 0, sweetMax = 0, sweetMin = 0;
    float tweakAim = 0, barMultplier = 0, tweenTime = 0;
    std::string stanceSet, hitAudio;
    std::vector<std::string> strengthGroups;  // putters only: ids of the putt strengths, weakest first
    void Fields(XmlFields& f);
  };
  // Distances by the name of the swing type
  struct ClubDistances {
    std::map<std::string, float> defaultDistance, maxDistance;

    std::optional<float> GetMaxDistance(const std::string& swingType) const;
    float LongestMaxDistance() const { return GetMaxDistance("Full").value_or(-1); }
    std::optional<float> GetDefaultDistance(const std::string& swingType) const;  // the maximum if there is no default
    void Fields(XmlFields& f);
  };

  std::string type;       // "P": a putter
  std::string clubClass;  // "Driver", "Wood", "Hybrid", "Iron", "PW", "AW", "SW", "LW" or "P"
  std::string clubStance;
  std::string displayClass;  // chooses the sound of the swing
  std::string headClassId, maleShaftClassId, femaleShaftClassId;
  ClubSelectorDisplay clubSelectorDisplay;
  InventoryDisplay inventoryDisplay;
  ClubParams clubParams;
  ClubDistances clubDistances;
  std::shared_ptr<const EngineClubAssetDef> engineClubAssetDef;  // own models; null: uses those of its classes
  void Fields(XmlFields& f) override;
  std::string Name() const override { return inventoryDisplay.name; }
};

struct ClubDefWrapper {
  std::vector<ClubDef> clubDefs;
  void Fields(XmlFields& f);
};

#pragma once
#include <memory>

#include "engine/data/XmlFields.h"
#include "engine/object/ProcessWide.h"

struct ScreenResolution {
  std::int32_t width = 0, height = 0;
  void Fields(XmlFields& f);
};
struct ScreenOffsets {  // positive values move an edge inward
  std::int32_t left = 0, right = 0, top = 0, bottom = 0;
  void Fields(XmlFields& f);
};
ENUM(ScreenOffsetsOrientation, Static, Relative)  // Relative: left and right trade places in landscape-right

struct DeviceDef {
  std::string name;
  std::optional<ScreenResolution> screenResolution;
  std::optional<ScreenOffsets> margins, safearea;
  ScreenOffsetsOrientation safeareaOrientation = ScreenOffsetsOrientation::Static;
  std::vector<std::string> deviceModels;
  bool forceWideUIRoot = false;

  bool IncludesDeviceModel(const std::string& model) const;
  void Fields(XmlFields& f);
};

// The layout data of known devices, read from "deviceConfig.xml" with the client's data.
struct DeviceConfig {
  static constexpr const char* XmlName = "DeviceConfig|deviceConfig";

  bool forceWideRootEnabled = false;
  float forceWideRootMinAspectRatio = 0;
  std::int32_t forceWideRootMinScreenWidth = 0;
  std::vector<DeviceDef> deviceDefs;
  std::optional<DeviceDef> defaultDeviceDef;

  const DeviceDef* FindByDeviceModel(const std::string& model) const;
  void Fields(XmlFields& f);

  static inline ProcessWide<std::shared_ptr<const DeviceConfig>> instance;
  static bool Initialized() { return *instance != nullptr; }
};

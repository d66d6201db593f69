#pragma once
#include <memory>
#include <optional>
#include <string>

#include "net/api/events/GetShootoutRequest.h"

// What the client knows of one shootout.
struct ShootoutsModel {
  std::string activeShootoutId;
  std::optional<GetShootoutResponse> activeShootoutData;  // absent until loaded

  DateTime GetActiveShootoutDataTime() const {
    return activeShootoutData ? activeShootoutData->utcReference : DateTime::Earliest();
  }
  const ShootoutData::Phase* FindPhase() const;  // of now
};
using ShootoutsModelPtr = std::shared_ptr<ShootoutsModel>;

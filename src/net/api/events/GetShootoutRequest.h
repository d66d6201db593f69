/*
 * Fetches one shootout by id, and notes when the reply came so that its times can be set against
 * that moment.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/records/ShootoutData.h"
#include "net/records/ShootoutPlayerResults.h"
#include "net/transport/game/GameServerRequest.h"

struct GetShootoutResponse : BaseResponse {
  ShootoutData shootout;
  ShootoutPlayerResults shootoutPlayerResults;

  // Not part of Fields; OnResponse sets it from DateTime::UtcNow.
  DateTime utcReference;  // when the reply came
  void Fields(XmlFields& f);
};

// A shootout with the results of the player.
class GetShootoutRequest final : public GameServerRequest<GetShootoutResponse> {
 public:
  explicit GetShootoutRequest(std::string id) : GameServerRequest("GetShootout"), id(std::move(id)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
  void OnResponse(const WWWWrapper&) override { response->utcReference = DateTime::UtcNow(); }

  const std::string id;
};

/*
 * Joins a section of a shootout, and gives the balances that remain.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

struct JoinShootoutResponse : BaseResponse {
  // Kept as text, so that a balance that can't be read becomes -1 rather than 0.
  std::string coins, credits;
  void Fields(XmlFields& f);
};

class JoinShootoutRequest final : public GameServerRequest<JoinShootoutResponse> {
 public:
  JoinShootoutRequest(std::string shootoutId, std::string sectionId)
      : GameServerRequest("JoinShootout"), shootoutId(std::move(shootoutId)), sectionId(std::move(sectionId)) {
    // Not repeatable, since joining may cost coins or credits.
    isRepeatable = false;
  }
  // The balances after joining; -1: unknown
  std::int64_t Coins() const;
  std::int32_t Credits() const;

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string shootoutId, sectionId;
};

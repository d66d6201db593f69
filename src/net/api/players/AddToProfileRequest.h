/*
 * Carries a birth date, location, email address and two contact choices to the server, and brings
 * back an age status. The caller sets the public fields before sending.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"
#include "state/player/PlayerEnums.h"

struct AddToProfileResponse : BaseResponse {
  // Stays Unknown unless the reply supplies a status.
  AgeStatus ageStatus = AgeStatus::Unknown;
  void Fields(XmlFields& f);
};

// Sends the data that a player enters at the age check.
class AddToProfileRequest final : public GameServerRequest<AddToProfileResponse> {
 public:
  DateTime dateOfBirth;
  std::string countryCode, stateCode, emailAddress;
  // Both consents start as false, so the caller must opt a player in explicitly.
  bool isContactableMarketing = false, isContactablePartner = false;

  AddToProfileRequest() : GameServerRequest("AddToProfile") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};

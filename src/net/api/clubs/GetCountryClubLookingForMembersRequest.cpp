#include "net/api/clubs/GetCountryClubLookingForMembersRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetCountryClubLookingForMembersResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("LookingForMembers", lookingForMembers);
  f.Attribute("RecruitmentMessage", recruitmentMessage);
}

/*
 * Reads a club's recruitment setting and message from attributes, after the base fields.
 */
#include "net/api/clubs/GetCountryClubLookingForMembersRequest.h"

void GetCountryClubLookingForMembersResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("LookingForMembers", lookingForMembers);
  f.Attribute("RecruitmentMessage", recruitmentMessage);
}

/*
 * Fetches the user ids of friends who play with a swing device and tells whether a given user is
 * among them. Each id comes from the "attValue" attribute of an "e" element.
 */
#pragma once
#include "net/api/devices/InSwingDeviceSessionRequest.h"

struct GetSwingDeviceBuddyListResponse : BaseResponse {
  struct Buddy {
    std::string userId;
    void Fields(XmlFields& f) { f.Attribute("attValue", userId); }
  };
  std::vector<Buddy> swingDeviceBuddyList;
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    f.List("SwingDeviceBuddyList", "e", swingDeviceBuddyList);
  }
};

// The friends who also play with a swing device.
class GetSwingDeviceBuddyListRequest final : public InSwingDeviceSessionRequest<GetSwingDeviceBuddyListResponse> {
 public:
  explicit GetSwingDeviceBuddyListRequest(SwingDeviceType type)
      : InSwingDeviceSessionRequest("GetSwingDeviceBuddyList", type) {}

  // Compares ids exactly, one by one. It also gives false while there is no response, so false
  // alone doesn't prove that the user isn't a buddy.
  bool ContainsUserId(const std::string& userId) const {
    using Buddy = GetSwingDeviceBuddyListResponse::Buddy;
    return response && std::ranges::find(response->swingDeviceBuddyList, userId, &Buddy::userId) !=
                           response->swingDeviceBuddyList.end();
  }
};

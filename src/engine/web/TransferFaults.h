#pragma once

// What a transfer's error says when the server's certificate isn't valid at the device's date. The rules of the error
// dialogs know it by this text.
inline constexpr const char* certificateAtWrongDate = "The certificate isn't valid at this date";

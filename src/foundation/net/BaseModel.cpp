/*
 * Gathers the fields that accompany every request: the system, the session, the application's
 * version and channel, the device number and the kind of network. BaseHttpHelper asks for them at
 * each try, so a re-send carries the session and network of that moment. The device number alone
 * is kept between calls, for as long as the data folder stays the same.
 */
#include "foundation/net/BaseModel.h"

#include <ifaddrs.h>
#include <net/if.h>
#include <sys/utsname.h>

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/hash.h"
#include "engine/storage.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr int DeviceIdBytes = 16;

// The name, release and machine of the operating system.
utsname System() {
    // Zeroed first, so that the names are empty strings if uname fails.
    utsname system{};
    uname(&system);
    return system;
}

// A random id of this device, made once for each data folder, so that a copied folder is the same device.
std::string DeviceId() {
    // An empty file counts as a missing one and is written anew.
    if (const auto known = DataFolder::Read("device"); known && !known->empty()) return *known;
    const std::string made = SecretHex(DeviceIdBytes);
    DataFolder::Write("device", made);
    return made;
}

}  // namespace

HttpFields BaseModel::GetCommonHttpFields() {
    const utsname system = System();
    HttpFields fields{
        {"pf", "android"},
        {"pf_ver", std::string(system.sysname) + " " + system.release},
        {"man", system.machine},
        {"mod", system.machine},
        {"sid", EmpUser::Sid()},
        {"verc", std::string(AppConstant::appVersionCode)},
        {"ver", AppConstant::AppVersion()},
        {"ckey", EmpUser::CKEY()},
        {"dno", Getdno()},
        {"net", GetNetworkReachabilityType()},
        {"fr", AppConstant::Fr()},
        {"code", AppConstant::Code()},
        {"oaid", EmpUser::OAID()},
    };
    // A place that is not known is left out altogether, so it is not signed either, unlike a field
    // without a value.
    for (const char *key : {"lat", "lon"})
        if (const std::string value = PlayerPrefsUtils::GetString(key); !value.empty()) fields.emplace_back(key, value);
    fields.emplace_back("tz", std::to_string(TimeHelper::ConvertDateTimeToInt()));
    return fields;
}

std::string BaseModel::Getdno() {
    static std::string folder, number;
    // Reads and hashes the id only when the data folder has changed, so a switch of folders gives
    // the number of the new one.
    if (folder != DataFolder::Path()) {
        folder = DataFolder::Path();
        number = Md5(DeviceId());
    }
    return number;
}

std::string BaseModel::GetNetworkReachabilityType() {
    ifaddrs *first = nullptr;
    if (getifaddrs(&first) != 0) return "";
    std::string type;
    for (const ifaddrs *way = first; way; way = way->ifa_next) {
        // On Linux an interface also has an AF_PACKET entry, even without an IP address, and
        // ifa_addr may be null; neither shows a usable network.
        const bool hasAddress = way->ifa_addr && way->ifa_addr->sa_family != AF_PACKET;
        if (!hasAddress || !(way->ifa_flags & IFF_RUNNING) || (way->ifa_flags & IFF_LOOPBACK)) continue;
        // "wifi" wins in whatever order the entries come: wwan0 then wlan0 gives "g", then "wifi",
        // and the reverse stays "wifi". A cable such as eth0 counts as "wifi" too.
        const std::string_view name = way->ifa_name;
        // Modems; any other way out is the better one.
        if (!name.starts_with("ww") && !name.starts_with("ppp")) type = "wifi";
        else if (type.empty()) type = "g";
    }
    freeifaddrs(first);
    return type;
}

}  // namespace Orvane::Game::Lumbrell

# How every target of the project is compiled. Imported libraries are left alone.
if(NOT CMAKE_CXX_COMPILER_ID MATCHES "Clang")
  message(FATAL_ERROR "Configure with a preset, such as cmake --preset dev: the project is built with clang.")
endif()
find_program(MOLD mold)
if(MOLD AND CMAKE_SYSTEM_NAME STREQUAL "Linux")
  # What runs only at the start stands together, so that the rest of the program is read when it is needed.
  add_link_options(-fuse-ld=mold -Wl,-z,keep-text-section-prefix)
  # Nor does it need what nobody calls, and the same code twice. Functions whose addresses are taken stay apart, for Qt
  # knows the slot of a unique connection by its address.
  add_link_options($<$<CONFIG:Release>:-Wl,--gc-sections,--icf=safe>)
  # Libraries name their objects and do not copy them.
  set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> qcsT <TARGET> <LINK_FLAGS> <OBJECTS>")
  set(CMAKE_CXX_ARCHIVE_FINISH "")
endif()

# The compiler takes much memory in small pieces. In large pages and from one heap that takes a quarter less time.
set(COMPILER_MEMORY env GLIBC_TUNABLES=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=67108864)
set(CMAKE_CXX_COMPILER_LAUNCHER ${COMPILER_MEMORY})

find_program(CCACHE ccache)
if(CCACHE)
  # Paths below the checkout count as relative, so that checkouts in other folders find each other's results. What a
  # file has read is told by the compiler itself, which spares running the preprocessor before it.
  list(APPEND CMAKE_CXX_COMPILER_LAUNCHER CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1
    CCACHE_PCH_EXTSUM=1 CCACHE_SLOPPINESS=pch_defines,time_macros)
  execute_process(COMMAND ${CCACHE} --show-config OUTPUT_VARIABLE CCACHE_CONFIG)
  if(CCACHE_CONFIG MATCHES "\\(default\\) max_size")
    list(APPEND CMAKE_CXX_COMPILER_LAUNCHER CCACHE_MAXSIZE=10G)
  endif()
  list(APPEND CMAKE_CXX_COMPILER_LAUNCHER ${PROJECT_SOURCE_DIR}/cmake/compile ${CCACHE})
endif()

# The standard library of some phones still has its stop tokens on trial.
add_compile_definitions(_LIBCPP_ENABLE_EXPERIMENTAL)
add_compile_options(-Wall -Wextra -Wpedantic -Wnon-virtual-dtor -Woverloaded-virtual
  # Members left out of a designated initializer have their defaults.
  -Wno-missing-field-initializers
  # What one version of the libraries advises against may be all that another one has.
  -Wno-deprecated-declarations
  -Wshadow)

if(ZORNA_SANITIZE)
  # A null or stray pointer stops the program anyhow; checking for them at every use costs a third of each build.
  add_compile_options(-fsanitize=address,undefined -fno-sanitize=null,alignment,object-size,vptr,function
    -fno-sanitize-recover=undefined -fno-omit-frame-pointer)
  add_link_options(-fsanitize=address,undefined)
  add_library(stay_loaded OBJECT cmake/StayLoaded.cpp)
  link_libraries($<$<STREQUAL:$<TARGET_PROPERTY:TYPE>,EXECUTABLE>:stay_loaded>)
endif()
